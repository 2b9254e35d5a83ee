import { useRef } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { useTouch } from '../../kit/useTouch';

/** A finger that begins nearer to the side of the screen means the way back. */
const EDGE = 25;
const FAR = 40;
/** Points in a millisecond. */
const FAST = 0.3;

/**
 * A quick swipe to the left leads to the next of several views, one to the right to the one before; round and round unless
 * the first and the last are ends. A browser has its own meanings for swipes.
 */
export function useFling<V>(all: readonly V[], active: V, onChoose: (next: V) => void, { isRound = true } = {}) {
  const { width } = useWindowDimensions();
  const swipe = useRef({ right: 0, down: 0, start: 0 });
  const { drag } = useTouch({
    startsAt: (x) => x > EDGE && x < width - EDGE,
    hold: () => performance.now(),
    follow: (start, right, down) => {
      swipe.current = { right, down, start };
    },
    letGo: () => {
      const { right, down, start } = swipe.current;
      const across = Math.abs(right);
      const isFast = across / (performance.now() - start) > FAST;
      const place = all.indexOf(active) - Math.sign(right);
      const next = isRound ? all.at(place % all.length) : all[place];
      if (across > FAR && across > 2 * Math.abs(down) && isFast && next !== undefined) onChoose(next);
    },
  });
  return Platform.OS === 'web' ? {} : drag;
}
