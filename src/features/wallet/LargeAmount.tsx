import { StyleSheet } from 'react-native';
import { money } from '../../core/money';
import { boldText, hugeText, textStyleColor } from '../../core/style';
import { Text } from '../../kit/Text';

/** The main amount of a page. Limits text scaling, so that it stays on one line. */
export const LargeAmount = ({ amount, colorKey }: { amount: number; colorKey: string }) => (
  <Text maxFontSizeMultiplier={1.3} style={[hugeText, boldText, textStyleColor(colorKey, 'color7'), styles.line]}>
    {money(amount)}
  </Text>
);

const styles = StyleSheet.create({ line: { textAlign: 'center', fontVariant: ['tabular-nums'] } });
