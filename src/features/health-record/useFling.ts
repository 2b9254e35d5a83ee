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
 * A quick swipe to the left leads to the next of several views, one to the right to the one before; round and round unless
 * the first and the last are ends. One that scrolls the page does not. A browser has its own meanings for swipes.
 */
export function useFling<V>(all: readonly V[], active: V, onChoose: (next: V) => void, { isRound = true } = {}) {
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
      const place = all.indexOf(active) + (x < start.current.x ? 1 : -1);
      const next = isRound ? all.at(place % all.length) : all[place];
      if (across > FAR && across > 2 * down && isFast && next !== undefined) onChoose(next);
      forget();
    },
  };
}
