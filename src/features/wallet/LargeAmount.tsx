import { StyleSheet } from 'react-native';
import { boldText, hugeText, textStyleColor } from '../../core/style';
import { Text } from '../../kit/Text';
import { amountText } from './amounts';

const LARGEST = 1.3;

/** An amount that a page is about. */
export function LargeAmount({ amount, colorKey }: { amount: number; colorKey: string }) {
  const [rand, cents] = amountText(amount).split(',');
  const color = textStyleColor(colorKey, 'color7');
  return (
    // It must not break, and is large by itself.
    <Text maxFontSizeMultiplier={LARGEST} style={[color, styles.line]}>
      R
      <Text maxFontSizeMultiplier={LARGEST} style={[hugeText, boldText, color]}>
        {rand}
      </Text>
      {`.${cents}`}
    </Text>
  );
}

const styles = StyleSheet.create({ line: { textAlign: 'center', fontVariant: ['tabular-nums'] } });
