import { useRef } from 'react';
import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';

/** Phones keep the outermost strip for their own way back, so a pull may begin further in. */
const EDGE = 60;
const PULL = 30;

/** A browser tells the place of each finger only. */
const fingerOf = ({ nativeEvent }: GestureResponderEvent): NativeTouchEvent | undefined => nativeEvent.touches[0];

/** Calls back when a finger pulls from the left edge of the view into it. The handlers belong to the view. */
export function useEdgeSwipe(onSwipe: () => void) {
  const start = useRef<NativeTouchEvent | undefined>(undefined);
  return {
    onTouchStart: (event: GestureResponderEvent) => {
      const finger = fingerOf(event);
      start.current = finger && finger.pageX < EDGE ? finger : undefined;
    },
    onTouchMove: (event: GestureResponderEvent) => {
      const finger = fingerOf(event);
      if (!start.current || !finger) return;
      const [across, down] = [finger.pageX - start.current.pageX, finger.pageY - start.current.pageY];
      // A list is scrolled from there too.
      const isPulled = across >= PULL && across > Math.abs(down);
      if (isPulled || Math.abs(down) >= PULL) start.current = undefined;
      if (isPulled) onSwipe();
    },
  };
}
