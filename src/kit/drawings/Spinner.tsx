import { StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { Rotating } from './Rotating';

const DOTS = Array.from({ length: 16 }, (_, index) => index);

/** The ring of the spinner. On white it has a single dark colour. */
export const Spinner = ({ color }: { color?: string }) => (
  <Rotating style={styles.ring}>
    {DOTS.map((index) => (
      <View key={index} style={[styles.arm, { transform: [{ rotate: `${index * 22.5}deg` }] }]}>
        <View style={[styles.dot, look(index, color)]} />
      </View>
    ))}
  </Rotating>
);

/** The first dots are marigold; the others fade towards the end. */
const look = (index: number, color = getColor('LoadingWidget', index >= 12 ? 'color3' : 'color5')) => ({
  backgroundColor: color,
  opacity: 0.2 + (0.8 * index) / (DOTS.length - 1),
});

const styles = StyleSheet.create({
  ring: { width: 86, height: 86 },
  arm: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  dot: { width: 11, height: 11, borderRadius: 6 },
});
