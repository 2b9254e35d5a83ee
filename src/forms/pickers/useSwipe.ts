import { useRef, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '../../kit/animate';
import { useDrag } from '../../kit/useDrag';
import { useReducedMotion } from '../../kit/useReducedMotion';

/** How far a finger must move to change the number. */
const TURNS = 50;

/** Lets a view with a text field follow a swipe. Reports 1 for a swipe to the left, -1 for one to the right. */
export function useSwipe(onSwipe: (step: number) => void) {
  const isStill = useReducedMotion();
  const [offset] = useState(() => new Animated.Value(0));
  const distance = useRef(0);

  const { drag } = useDrag({
    isText: true,
    hold: () => null,
    follow: (_, right) => {
      distance.current = right;
      offset.setValue(right);
    },
    letGo: () => {
      const turns = Math.abs(distance.current) > TURNS;
      if (turns) onSwipe(-Math.sign(distance.current));
      // The next number slides in from the other side.
      offset.setValue(isStill ? 0 : distance.current * (turns ? -1 : 1));
      animate(offset, { toValue: 0, duration: 200 }).start();
    },
  });
  return { drag, style: { transform: [{ translateX: offset }] } };
}
