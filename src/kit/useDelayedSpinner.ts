import { createContext, useContext, useLayoutEffect, useState } from 'react';
import { startSpinnerDelay } from '../core/spinnerDelay';

/** Called when a wait begins that shows no spinner yet. Returns a function that ends it. */
export const PendingContext = createContext<() => () => void>(() => () => {});

/** Whether a wait is long enough to show a spinner. Once it is over, this no longer changes. */
export function useDelayedSpinner(isOver = false): boolean {
  const [isSlow, setSlow] = useState(false);
  const notePending = useContext(PendingContext);
  const isPending = !isOver && !isSlow;
  // A layout effect leaves no gap between two spinners that follow each other.
  useLayoutEffect(() => {
    if (isOver) return;
    const { delay, end } = startSpinnerDelay();
    if (delay === 0) setSlow(true);
    const timer = setTimeout(() => setSlow(true), delay);
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [isOver]);
  useLayoutEffect(() => {
    if (isPending) return notePending();
  }, [isPending, notePending]);
  return isSlow;
}
