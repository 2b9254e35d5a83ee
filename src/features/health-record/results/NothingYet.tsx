import { StyleSheet } from 'react-native';
import { colour } from '../../../core/style';
import { EmptySection } from '../../../kit/prompts/EmptySection';
import { Text } from '../../../kit/Text';

interface Props {
  asset: string;
  title: string;
  text: string;
}

/** Shown instead of a 0 when nothing was measured. */
export const NothingYet = ({ asset, title, text }: Props) => (
  <EmptySection asset={asset} title="Oops!" message={title}>
    <Text style={[{ color: colour('hint') }, styles.text]}>{text}</Text>
  </EmptySection>
);

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
