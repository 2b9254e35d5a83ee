import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { getColor } from '../../core/style';
import { stepOf } from '../../forms/arrowKeys';
import { useSize } from '../../kit/useSize';
import { amountText } from './amounts';

interface Props {
  label: string;
  amounts: readonly number[];
  /** Of the chosen amount. */
  position: number;
  onChange: (position: number) => void;
}

const THUMB = 28;
/** Of a position that was reckoned from pixels. */
const ROUNDING = 0.001;

/** Chooses one of several amounts, from the smallest at the left end to the largest at the right. */
export function AmountSlider({ label, amounts, position, onChange }: Props) {
  const [{ width }, sized] = useSize();
  /** Where on the page the finger has the first amount. */
  const start = useRef(0);
  const last = amounts.length - 1;
  const travel = Math.max(width - THUMB, 0);
  const place = last > 0 ? (position / last) * travel : 0;
  const colour = getColor('PurselyTransferPage', 'color1');

  const choose = (wanted: number) => onChange(Math.min(Math.max(wanted, 0), last));
  const hold = ({ nativeEvent: { pageX, locationX } }: GestureResponderEvent) => {
    const touched = locationX - THUMB / 2;
    // Whoever takes hold of the thumb does not move it yet.
    start.current = pageX - (Math.abs(touched - place) < THUMB ? place : touched);
  };
  const follow = ({ nativeEvent: { pageX } }: GestureResponderEvent) =>
    choose(Math.floor(((pageX - start.current) / travel) * last + ROUNDING));
  return (
    <View
      {...sized}
      role="slider"
      tabIndex={0}
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={last}
      aria-valuenow={position}
      aria-valuetext={`R${amountText(amounts[position] ?? 0)}`}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => choose(position + (nativeEvent.actionName === 'increment' ? 1 : -1))}
      // Up is more here, not the next row.
      onKeyDown={(event) => choose(position + stepOf(event, -1))}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={(event) => {
        hold(event);
        follow(event);
      }}
      onResponderMove={follow}
      style={[styles.slider, { outlineColor: colour }]}
    >
      <View style={[styles.track, { backgroundColor: getColor('App', 'color6') }]}>
        <View style={[styles.filled, { width: place + THUMB / 2, backgroundColor: colour }]} />
      </View>
      <View style={[styles.thumb, { left: place, backgroundColor: colour }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { height: 48, justifyContent: 'center', borderRadius: 10, userSelect: 'none' },
  // The parts under the finger must not measure the touch by themselves.
  track: { height: 8, borderRadius: 4, overflow: 'hidden', pointerEvents: 'none' },
  filled: { height: 8 },
  thumb: { position: 'absolute', width: THUMB, height: THUMB, borderRadius: THUMB / 2, pointerEvents: 'none' },
});
