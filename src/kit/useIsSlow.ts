import { createContext, useContext, useLayoutEffect, useState } from 'react';
import { beginWait } from '../core/patience';

/** Called when a wait begins that shows no spinner yet. Returns a function that ends it. */
export const SilenceContext = createContext<() => () => void>(() => () => {});

/** Whether a wait is long enough to show a spinner. Once it is over, this no longer changes. */
export function useIsSlow(isOver = false): boolean {
  const [isSlow, setSlow] = useState(false);
  const keepSilent = useContext(SilenceContext);
  const isSilent = !isOver && !isSlow;
  // A layout effect leaves no gap between two spinners that follow each other.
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
