import { type RefObject, useCallback, useEffect, useMemo, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { useReducedMotion } from '../kit/useReducedMotion';

const DISTANCE = 100;

/** Shows once that a strip scrolls: a little to the side and back. Whatever the member does with it ends that. */
export function useNudge(strip: RefObject<ScrollViewInstance | null>, isWanted: boolean) {
  const isReduced = useReducedMotion();
  const isRunning = useRef(false);
  const steps = useRef<ReturnType<typeof setTimeout>[]>([]);

  const end = useCallback(() => {
    isRunning.current = false;
    for (const step of steps.current) clearTimeout(step);
  }, []);

  useEffect(() => {
    if (!isWanted || isReduced) return;
    const scrollTo = (x: number) => () => {
      isRunning.current = true;
      strip.current?.scrollTo({ x });
    };
    steps.current = [setTimeout(scrollTo(DISTANCE), 1000), setTimeout(scrollTo(0), 1500), setTimeout(end, 2000)];
    return end;
  }, [isWanted, isReduced, strip, end]);

  return useMemo(() => ({ end, isRunning: () => isRunning.current }), [end]);
}
