import { type KeyDownEvent, StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { faded } from '../../kit/theme/colour';
import { useDrag } from '../../kit/useDrag';
import { useSize } from '../../kit/useSize';
import { stepOf } from '../arrowKeys';

interface Props {
  /** What is chosen, for screen readers. */
  label: string;
  value: number;
  max: number;
  /** The value in words. */
  text: string;
  /** Receives unrounded values. */
  onChange: (value: number) => void;
  color?: string;
  /** For a dark background. */
  onDark?: boolean;
}

const THUMB = 28;

/** A slider from 0 on the left to `max` on the right. */
export function ValueSlider({ label, value, max, text, onChange, color = colour('main'), onDark }: Props) {
  const [{ width }, sized] = useSize();
  const travel = Math.max(width - THUMB, 0);
  const place = max > 0 ? (value / max) * travel : 0;
  const white = colour('onDark');
  const [filling, track] = onDark ? [white, faded(white, 0.3)] : [color, colour('line')];

  const choose = (wanted: number) => onChange(Math.min(Math.max(wanted, 0), max));
  const { drag, tap } = useDrag({
    hold: (x) => {
      const touched = x - THUMB / 2;
      // Touching the thumb doesn't move it yet.
      return Math.abs(touched - place) < THUMB ? place : touched;
    },
    follow: (from, right) => choose(((from + right) / travel) * max),
  });
  const turnByKey = (event: KeyDownEvent) => {
    // Here the Up key increases the value.
    const step = stepOf(event, -1);
    if (step === 0) return;
    event.preventDefault();
    choose(value + step);
  };
  return (
    <View
      {...sized}
      accessible
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-valuetext={text}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => choose(value + (nativeEvent.actionName === 'increment' ? 1 : -1))}
      onKeyDown={turnByKey}
      {...drag}
      style={[styles.slider, { outlineColor: filling }]}
    >
      <View style={[styles.track, { backgroundColor: track }]}>
        <View style={[styles.filled, { width: place + THUMB / 2, backgroundColor: filling }]} />
      </View>
      <View style={[styles.thumb, { left: place, backgroundColor: filling }]} />
      <View {...tap} />
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { alignSelf: 'stretch', height: 48, justifyContent: 'center', borderRadius: 10, userSelect: 'none' },
  track: { height: 8, borderRadius: 4, overflow: 'hidden' },
  filled: { height: 8 },
  thumb: { position: 'absolute', width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
});
