import { StyleSheet } from 'react-native';
import { colour } from '../../../core/style';
import { EmptyState } from '../../../kit/prompts/EmptyState';
import { Text } from '../../../kit/Text';

interface Props {
  asset: string;
  title: string;
  text: string;
}

/** Shown instead of a 0 when nothing was measured. */
export const NothingYet = ({ asset, title, text }: Props) => (
  <EmptyState asset={asset} title="Oops!" message={title}>
    <Text style={[{ color: colour('hint') }, styles.text]}>{text}</Text>
  </EmptyState>
);

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
