import { useReducer } from 'react';
import type { Flow } from './Flow';

/** The way for the blocks of a page to hand over what they report. The page is drawn again, and its button with it. */
export function useAnswers<A extends object>(flow: Flow<A>): (report: Partial<A>) => void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return (report) => {
    for (const key of Object.keys(report) as (keyof A)[]) flow.addData(key, report[key] as A[typeof key]);
    redraw();
  };
}
