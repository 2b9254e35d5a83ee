import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { animate } from '../animate';
import { useReducedMotion } from '../useReducedMotion';

const ROUND = 1600;

/** Rotates a drawing for as long as it is shown. */
export function Rotating({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) {
  const [turn] = useState(() => new Animated.Value(0));
  const reduced = useReducedMotion();
  useEffect(() => {
    if (reduced) return;
    const round = animate(turn, {
      toValue: 1,
      duration: ROUND,
      easing: Easing.linear,
    });
    const running = Animated.loop(round);
    running.start();
    return () => running.stop();
  }, [turn, reduced]);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View aria-hidden style={[style, { transform: [{ rotate }] }]}>
      {children}
    </Animated.View>
  );
}
