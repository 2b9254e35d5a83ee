import { StyleSheet } from 'react-native';
import { money } from '../../core/money';
import { boldText, hugeText, textStyleColor } from '../../core/style';
import { Text } from '../../kit/Text';

const LARGEST = 1.3;

/** An amount that a page is about: what stands before the cents is the largest of it. */
export function LargeAmount({ amount, colorKey }: { amount: number; colorKey: string }) {
  const [, symbol, whole, cents] = /^(\D*)([^.]*)(.*)$/.exec(money(amount)) ?? [];
  const color = textStyleColor(colorKey, 'color7');
  return (
    // It must not break, and is large by itself.
    <Text maxFontSizeMultiplier={LARGEST} style={[color, styles.line]}>
      {symbol}
      <Text maxFontSizeMultiplier={LARGEST} style={[hugeText, boldText, color]}>
        {whole}
      </Text>
      {cents}
    </Text>
  );
}

const styles = StyleSheet.create({ line: { textAlign: 'center', fontVariant: ['tabular-nums'] } });
