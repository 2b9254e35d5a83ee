import { createContext, useContext, useLayoutEffect, useState } from 'react';
import { beginWait } from '../core/patience';

/** Told when a wait begins, about which nothing is said yet. Answers the way to end that. */
export const SilenceContext = createContext<() => () => void>(() => () => {});

/** Whether something takes long enough to say so. What is over says nothing new. */
export function useIsSlow(isOver = false): boolean {
  const [isSlow, setSlow] = useState(false);
  const keepSilent = useContext(SilenceContext);
  const isSilent = !isOver && !isSlow;
  // Before anything is painted: no gap parts two busy views that follow one another.
  useLayoutEffect(() => {
    if (isOver) return;
    const { patience, end } = beginWait();
    if (patience === 0) setSlow(true);
    const timer = setTimeout(() => setSlow(true), patience);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [isOver]);
  useLayoutEffect(() => {
    if (isSilent) return keepSilent();
  }, [isSilent, keepSilent]);
  return isSlow;
}
