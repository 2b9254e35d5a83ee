import { useRef } from 'react';
import { type GestureResponderEvent, Platform, useWindowDimensions } from 'react-native';

/** A finger that begins nearer to the side of the screen means the way back. */
const EDGE = 25;
const FAR = 40;
/** Points in a millisecond. */
const FAST = 0.3;

interface Touch {
  x: number;
  y: number;
  time: number;
}

const touchIn = ({ nativeEvent: { changedTouches } }: GestureResponderEvent): Touch => {
  const { pageX: x = 0, pageY: y = 0 } = changedTouches[0] ?? {};
  return { x, y, time: performance.now() };
};

/**
 * Tells of a quick swipe sideways: 1 to the left, -1 to the right. One that scrolls the page is none. A browser has its own
 * meanings for them.
 */
export function useFling(onFling: (step: 1 | -1) => void) {
  const start = useRef<Touch | null>(null);
  const { width } = useWindowDimensions();
  const forget = () => {
    start.current = null;
  };
  if (Platform.OS === 'web') return {};
  return {
    onTouchStart: (event: GestureResponderEvent) => {
      const touch = touchIn(event);
      start.current = touch.x > EDGE && touch.x < width - EDGE ? touch : null;
    },
    onTouchCancel: forget,
    onTouchEnd: (event: GestureResponderEvent) => {
      if (!start.current) return;
      const { x, y, time } = touchIn(event);
      const across = Math.abs(x - start.current.x);
      const down = Math.abs(y - start.current.y);
      const isFast = across / (time - start.current.time) > FAST;
      if (across > FAR && across > 2 * down && isFast) onFling(x < start.current.x ? 1 : -1);
      forget();
    },
  };
}
