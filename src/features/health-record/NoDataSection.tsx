import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { boldText, colour, xlargeText } from '../../core/style';
import { Card } from '../../kit/cards/Card';
import { Emblem } from '../../kit/drawings/Emblem';
import { Text } from '../../kit/Text';
import { MarkedText } from './MarkedText';

interface Props {
  /** The name of an asset, not a path. */
  imagePath: string;
  title?: string;
  text: string;
  /** For example, a button that adds data. */
  children?: ReactNode;
}

/** The empty state of a section. */
export const NoDataSection = ({ imagePath, title, text, children }: Props) => (
  <Card style={styles.card}>
    <Emblem asset={imagePath} size={110} />
    {title && <Text style={[xlargeText, boldText, { color: colour('main') }, styles.centred]}>{title}</Text>}
    <MarkedText style={styles.centred} marked={[boldText, { color: colour('main') }]} text={text} />
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 15, padding: 20 },
  centred: { textAlign: 'center' },
});
