import { useRef } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { useDrag } from '../../kit/useDrag';

/** A swipe that starts this close to the edge is the back gesture. */
const EDGE = 25;
const MIN_DISTANCE = 40;
/** In points per millisecond. */
const MIN_SPEED = 0.3;

/**
 * Handles quick swipes between views: to the left opens the next view, to the right the previous one. They wrap around
 * unless `isRound` is false. Off in browsers, which use swipes themselves.
 */
export function useSwipeBetween<V>(all: readonly V[], active: V, onChoose: (next: V) => void, { isRound = true } = {}) {
  const { width } = useWindowDimensions();
  const swipe = useRef({ right: 0, down: 0, start: 0 });
  const { drag } = useDrag({
    startsAt: (x) => x > EDGE && x < width - EDGE,
    hold: () => performance.now(),
    follow: (start, right, down) => {
      swipe.current = { right, down, start };
    },
    letGo: () => {
      const { right, down, start } = swipe.current;
      const across = Math.abs(right);
      const isFast = across / (performance.now() - start) > MIN_SPEED;
      const place = all.indexOf(active) - Math.sign(right);
      const next = isRound ? all.at(place % all.length) : all[place];
      if (across > MIN_DISTANCE && across > 2 * Math.abs(down) && isFast && next !== undefined) onChoose(next);
    },
  });
  return Platform.OS === 'web' ? {} : drag;
}
