import type { Outcome } from './Outcome';

/** Which page tells of a request: of several that wait for the same one, that which was opened last. */
export const tellers = new WeakMap<Promise<Outcome>, string>();
