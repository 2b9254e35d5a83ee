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

/** Chooses one of several amounts, from the smallest at the left end to the largest at the right. */
export function AmountSlider({ label, amounts, position, onChange }: Props) {
  const [{ width }, sized] = useSize();
  const left = useRef(0);
  const last = amounts.length - 1;
  const share = last > 0 ? position / last : 0;
  const colour = getColor('PurselyTransferPage', 'color1');

  const choose = (wanted: number) => onChange(Math.min(Math.max(wanted, 0), last));
  const follow = ({ nativeEvent: { pageX } }: GestureResponderEvent) =>
    choose(Math.floor(((pageX - left.current) / width) * last));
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
        left.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
        follow(event);
      }}
      onResponderMove={follow}
      style={[styles.slider, { outlineColor: colour }]}
    >
      <View style={[styles.track, { backgroundColor: getColor('App', 'color6') }]}>
        <View style={[styles.filled, { width: `${share * 100}%`, backgroundColor: colour }]} />
      </View>
      <View style={[styles.thumb, { left: share * Math.max(width - THUMB, 0), backgroundColor: colour }]} />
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
