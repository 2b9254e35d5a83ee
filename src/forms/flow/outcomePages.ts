import type { Outcome } from './Outcome';

/** The id of the page that shows a request's outcome. If several pages wait for it, the one that was opened last does. */
export const outcomePages = new WeakMap<Promise<Outcome>, string>();
