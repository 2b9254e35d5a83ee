import { useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Easing, PanResponder } from 'react-native';
import { animate } from './animate';
import { useReducedMotion } from './useReducedMotion';

const RISING = 250;
const LEAVING = 150;
/** A finger that lets go further down than this, or faster, closes the sheet. */
const FAR = 80;
const FAST = 0.5;

/**
 * Slides a sheet up from the edge, and lets a finger drag it down. `leave` closes it.
 * A panel that comes from the side passes its width, and uses `below` to move itself.
 */
export function useSlide(height: number, onGone: () => void) {
  const isReduced = useReducedMotion();
  const [below] = useState(() => new Animated.Value(0));

  const slide = (toValue: number, duration: number, done?: () => void) => {
    const easing = Easing.out(Easing.cubic);
    animate(below, { toValue, duration: isReduced ? 0 : duration, easing }).start(done);
  };
  const leave = () => slide(height, LEAVING, onGone);

  // The sheet starts below the edge and slides up only once, because its content may change the height later.
  const isKnown = height > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once the height is known
  useLayoutEffect(() => below.setValue(height), [isKnown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once the height is known
  useEffect(() => slide(0, RISING), [isKnown]);

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dy }) => dy > 2,
    onPanResponderMove: (_event, { dy }) => below.setValue(Math.max(dy, 0)),
    onPanResponderRelease: (_event, { dy, vy }) => (dy > FAR || vy > FAST ? leave() : slide(0, LEAVING)),
  });
  // The shade follows the sheet, also while a finger drags it.
  const shade = below.interpolate({ inputRange: [0, Math.max(height, 1)], outputRange: [1, 0] });
  return { leave, below, handle: panHandlers, shade, style: { transform: [{ translateY: below }] } };
}
