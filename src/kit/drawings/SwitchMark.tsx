import { StyleSheet, View } from 'react-native';
import { faded } from '../theme/colour';
import { status } from '../theme/status';

interface Props {
  isOn: boolean;
  color: string;
}

/** Draws a switch. The row around it handles the taps. */
export function SwitchMark({ isOn, color }: Props) {
  const { text, tint } = status.control;
  return (
    <View style={[styles.track, isOn && styles.on, { backgroundColor: isOn ? faded(color, 0.5) : tint }]}>
      <View style={[styles.thumb, { backgroundColor: isOn ? color : text }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { width: 54, padding: 2, borderRadius: 16, alignItems: 'flex-start' },
  on: { alignItems: 'flex-end' },
  thumb: { width: 28, height: 28, borderRadius: 14 },
});
