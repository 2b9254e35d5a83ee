import { useEffect, useLayoutEffect, useState } from 'react';
import { Animated, Easing, PanResponder, Platform } from 'react-native';
import { useReducedMotion } from './useReducedMotion';

const RISING = 250;
const LEAVING = 150;
/** A finger that lets go further down, or faster, wants the sheet away. */
const FAR = 80;
const FAST = 0.5;

/**
 * Lets a sheet of a height rise from the edge, and follow a finger that drags it down. `leave` sends it away. What comes from
 * the side tells its width, and moves by `below` itself.
 */
export function useSlide(height: number, onGone: () => void) {
  const isReduced = useReducedMotion();
  const [below] = useState(() => new Animated.Value(0));

  const slide = (toValue: number, duration: number, done?: () => void) => {
    const easing = Easing.out(Easing.cubic);
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(below, { toValue, duration: isReduced ? 0 : duration, easing, useNativeDriver }).start(done);
  };
  const leave = () => slide(height, LEAVING, onGone);

  // It stands below the edge before it is first seen, and rises once: what it holds may change its height later.
  const isKnown = height > 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: as soon as its height is known
  useLayoutEffect(() => below.setValue(height), [isKnown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: as soon as its height is known
  useEffect(() => slide(0, RISING), [isKnown]);

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dy }) => dy > 2,
    onPanResponderMove: (_event, { dy }) => below.setValue(Math.max(dy, 0)),
    onPanResponderRelease: (_event, { dy, vy }) => (dy > FAR || vy > FAST ? leave() : slide(0, LEAVING)),
  });
  // As dark as the sheet has risen, also under a finger.
  const shade = below.interpolate({ inputRange: [0, Math.max(height, 1)], outputRange: [1, 0] });
  return { leave, below, handle: panHandlers, shade, style: { transform: [{ translateY: below }] } };
}
