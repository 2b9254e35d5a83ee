import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useReducedMotion } from '../useReducedMotion';

interface Options {
  duration?: number;
  delay?: number;
  onEnd?: () => void;
}

/** Animates a number from one value to another. With reduced motion it changes at once. */
export function useAnimatedNumber(
  from: number,
  to: number,
  { duration = 800, delay = 400, onEnd }: Options = {},
): number {
  const [current, setCurrent] = useState(from);
  const [number] = useState(() => new Animated.Value(from));
  const reduced = useReducedMotion();
  const end = useEffectEvent(() => onEnd?.());
  useEffect(() => {
    const listener = number.addListener(({ value }) => setCurrent(value));
    const pace = reduced ? { duration: 0 } : { duration, delay };
    const run = Animated.timing(number, {
      ...pace,
      toValue: to,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
      isInteraction: false,
    });
    run.start(({ finished }) => {
      if (finished) end();
    });
    return () => {
      run.stop();
      number.removeListener(listener);
    };
  }, [number, to, duration, delay, reduced]);
  return current;
}
