import { StyleSheet, View, type ViewStyle } from 'react-native';
import { boldText, mediumText, smallText } from '../../core/style';
import { filled, shareOf, wholePart } from '../../kit/health/numbers';
import { useAnimatedNumber } from '../../kit/health/useAnimatedNumber';
import { Text } from '../../kit/Text';

interface Props {
  /** The filled share, from 0 to 1. */
  fraction: number;
  /** The value of a full bar. */
  max: number;
  /** The colour of the texts. */
  color: string;
  margin?: ViewStyle;
  /** Shown above the bar. */
  label: string;
}

/** The fuller the bar, the lighter its yellow. */
function fillOf(fraction: number): string {
  if (fraction < 0.3) return '#FBC02D';
  if (fraction < 0.6) return '#FFEB3B';
  return fraction < 0.7 ? '#FFEE58' : '#FFF176';
}

/** One bar of several side by side. */
export function VerticalBar({ fraction, max, color, margin, label }: Props) {
  const share = shareOf(fraction);
  const value = wholePart(share * max);
  const shown = useAnimatedNumber(0.1, share);
  return (
    <View
      accessible
      role="img"
      aria-label={`${label.replaceAll('\n', ' ')}: ${value} of ${max}`}
      style={[styles.bar, margin]}
    >
      <Text style={[smallText, styles.text, { color }]}>{label}</Text>
      <View style={styles.track}>
        <View style={[styles.fill, { height: filled(shown), backgroundColor: fillOf(fraction) }]} />
      </View>
      <Text style={[mediumText, boldText, styles.text, { color }]}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', gap: 10 },
  text: { textAlign: 'center' },
  track: {
    flex: 1,
    width: 12,
    minHeight: 80,
    justifyContent: 'flex-end',
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: '#0000001A',
  },
  fill: { borderRadius: 6 },
});
