import { StyleSheet, View } from 'react-native';
import { boldText, getColor, mediumText } from '../../core/style';
import { Text } from '../Text';
import { filled, percentOf, shareOf } from './numbers';
import { useAnimatedNumber } from './useAnimatedNumber';

export interface HorizontalBarProps {
  /** The share that is left, from 0 to 1. */
  fraction: number;
  /** What a full bar stands for. */
  max: number;
  color: string;
  /** Follows the value; without it no value is written. */
  unit?: string;
}

/** How much is left of something, counting down from all of it. */
export function HorizontalBar({ fraction, max, color, unit }: HorizontalBarProps) {
  const share = shareOf(fraction);
  const shown = useAnimatedNumber(1, share);
  const written = (part: number) => `${Math.max(Math.round(max * part), 0)} ${unit}`;
  return (
    <View
      accessible
      role="img"
      aria-label={unit ? `${written(share)} of ${written(1)}` : `${Math.round(percentOf(share))}%`}
      style={styles.bar}
    >
      <View style={[styles.track, { backgroundColor: getColor('HorizontalBar', 'color6') }]}>
        <View style={[styles.fill, { width: filled(shown), backgroundColor: color }]} />
      </View>
      {unit ? <Text style={[mediumText, boldText, { color }]}>{written(shown)}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 1, justifyContent: 'center', gap: 10 },
  track: { height: 10, borderRadius: 5, overflow: 'hidden' },
  fill: { height: 10, borderRadius: 5 },
});
