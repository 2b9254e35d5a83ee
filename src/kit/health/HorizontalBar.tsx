import { StyleSheet, View } from 'react-native';
import { withUnit } from '../../core/money';
import { boldText, colour, getColor, largeText } from '../../core/style';
import { Text } from '../Text';
import { useIsLargeText } from '../useIsLargeText';
import { filled, percentOf, shareOf } from './numbers';
import { useAnimatedNumber } from './useAnimatedNumber';

export interface HorizontalBarProps {
  /** The share that is left, from 0 to 1. */
  fraction: number;
  /** The value of a full bar. */
  max: number;
  /** The colour of the filled part. */
  color: string;
  /** Shown after the value. Without it no value is shown. */
  unit?: string;
}

/** Shows how much is left, such as of a benefit. */
export function HorizontalBar({ fraction, max, color, unit }: HorizontalBarProps) {
  const share = shareOf(fraction);
  const shown = useAnimatedNumber(1, share);
  const written = (part: number) => withUnit(Math.max(Math.round(max * part), 0), unit ?? '');
  const isLarge = useIsLargeText();
  const whole = `left of ${written(1)}`;
  return (
    <View
      accessible
      role="img"
      aria-label={unit ? `${written(share)} ${whole}` : `${Math.round(percentOf(share))}%`}
      style={styles.bar}
    >
      {unit ? (
        <View style={!isLarge && styles.amounts}>
          <Text style={[largeText, boldText, styles.amount]}>{written(share)}</Text>
          <Text style={[{ color: colour('hint') }, styles.amount]}>{whole}</Text>
        </View>
      ) : null}
      <View style={[styles.track, { backgroundColor: getColor('HorizontalBar', 'color6') }]}>
        <View style={[styles.fill, { width: filled(shown), backgroundColor: color }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 1, justifyContent: 'center', gap: 8 },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  amount: { fontVariant: ['tabular-nums'] },
  track: { height: 10, borderRadius: 5, overflow: 'hidden' },
  fill: { height: 10, borderRadius: 5 },
});
