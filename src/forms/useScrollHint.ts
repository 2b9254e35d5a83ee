import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { animate } from '../kit/animate';
import { useReducedMotion } from '../kit/useReducedMotion';

const PAUSE = 1000;
const ONE_WAY = 500;

/**
 * Hints once that a strip scrolls: its content moves a little to the side and back. The strip's scroll position doesn't
 * change, so this triggers no scroll event. Call `cancelHint` if the member uses the strip before that.
 */
export function useScrollHint(distance: number, isWanted: boolean) {
  const isReduced = useReducedMotion();
  const [way] = useState(() => new Animated.Value(0));
  const [isMoving, setMoving] = useState(false);
  const start = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancelHint = useCallback(() => clearTimeout(start.current), []);

  useEffect(() => {
    if (!isWanted || isReduced) return;
    const move = (toValue: number) => animate(way, { toValue, duration: ONE_WAY });
    const thereAndBack = Animated.sequence([move(1), move(0)]);
    start.current = setTimeout(() => {
      setMoving(true);
      thereAndBack.start(() => setMoving(false));
    }, PAUSE);
    return () => {
      cancelHint();
      thereAndBack.reset();
    };
  }, [isWanted, isReduced, way, cancelHint]);

  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [0, -distance] });
  return { translateX, isMoving, cancelHint };
}
