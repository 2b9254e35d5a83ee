import { useReducer, useState } from 'react';
import type { Answering } from './Flow';

/**
 * Returns a function that saves what the blocks of a page report, and redraws the page.
 * `shown` is what the blocks show at first and do not report.
 */
export function useAnswers<A extends object>(flow: Answering<A>, shown: Partial<A> = {}): (report: Partial<A>) => void {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useState(() => flow.assume(shown));
  return (report) => {
    for (const key of Object.keys(report) as (keyof A)[]) flow.addData(key, report[key] as A[typeof key]);
    redraw();
  };
}
