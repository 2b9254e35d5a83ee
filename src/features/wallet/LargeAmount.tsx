import { StyleSheet } from 'react-native';
import { boldText, hugeText, textStyleColor } from '../../core/style';
import { Text } from '../../kit/Text';
import { amountText } from './amounts';

/** An amount that a page is about. */
export function LargeAmount({ amount, colorKey }: { amount: number; colorKey: string }) {
  const [rand, cents] = amountText(amount).split(',');
  const color = textStyleColor(colorKey, 'color7');
  return (
    <Text style={[color, styles.line]}>
      R<Text style={[hugeText, boldText, color]}>{rand}</Text>
      {`.${cents}`}
    </Text>
  );
}

const styles = StyleSheet.create({ line: { textAlign: 'center', fontVariant: ['tabular-nums'] } });
