import { useEffect, useReducer } from 'react';
import { repeat } from '../../core/platform/lifecycle';

/** Draws anew every so many milliseconds: what is shown depends on the clock. */
export function useRedraw(interval: number): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => repeat(redraw, interval), [interval]);
}
