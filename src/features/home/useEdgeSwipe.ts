import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

const EDGE = 24;
const PULL = 30;

/** Calls back when a finger pulls from the left edge of the view into it. The handlers belong to the view. */
export function useEdgeSwipe(onSwipe: () => void) {
  const start = useRef<number | null>(null);
  return {
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      start.current = nativeEvent.pageX < EDGE ? nativeEvent.pageX : null;
    },
    onTouchMove: ({ nativeEvent }: GestureResponderEvent) => {
      if (start.current === null || nativeEvent.pageX - start.current < PULL) return;
      start.current = null;
      onSwipe();
    },
  };
}
