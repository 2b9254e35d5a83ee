import { useEffect, useReducer } from 'react';
import { poll } from '../core/platform/lifecycle';

/** Renders again at this interval (in milliseconds), for content that depends on the time. */
export function useRerender(interval: number): void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => poll(redraw, interval), [interval]);
}
