import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Platform } from 'react-native';
import { useReducedMotion } from '../../kit/useReducedMotion';

/** How far a finger goes before letting go turns the page. */
const TURNS = 50;

/** Lets a view follow the finger sideways. A swipe to the left answers 1, one to the right -1. */
export function useSwipe(onSwipe: (step: number) => void) {
  const isStill = useReducedMotion();
  const [offset] = useState(() => new Animated.Value(0));
  const start = useRef(0);

  const settle = (from: number) => {
    offset.setValue(isStill ? 0 : from);
    Animated.timing(offset, { toValue: 0, duration: 200, useNativeDriver: Platform.OS !== 'web' }).start();
  };
  const placeOf = ({ nativeEvent }: GestureResponderEvent): number => nativeEvent.changedTouches[0]?.pageX ?? 0;
  const touches = {
    onTouchStart: (event: GestureResponderEvent) => {
      start.current = placeOf(event);
    },
    onTouchMove: (event: GestureResponderEvent) => offset.setValue(placeOf(event) - start.current),
    onTouchEnd: (event: GestureResponderEvent) => {
      const distance = placeOf(event) - start.current;
      const turns = Math.abs(distance) > TURNS;
      if (turns) onSwipe(-Math.sign(distance));
      // The next figure comes in from the other side.
      settle(turns ? -distance : distance);
    },
    onTouchCancel: () => settle(0),
  };
  return { touches, style: { transform: [{ translateX: offset }] } };
}
