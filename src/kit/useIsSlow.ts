import { useLayoutEffect, useState } from 'react';
import { beginWait } from '../core/patience';

/** Whether something takes long enough to say so. What is over says nothing new. */
export function useIsSlow(isOver = false): boolean {
  const [isSlow, setSlow] = useState(false);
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
  return isSlow;
}
