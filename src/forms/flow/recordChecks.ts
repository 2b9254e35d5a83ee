/** How to find out from a back end's record whether a request has worked. */
export interface RecordCheck<A, R> {
  read(): Promise<R>;
  /** Whether the record now shows exactly what was asked, and didn't before. Any other change may be somebody else's. */
  isMade(now: R, asked: A, before: R): boolean | Promise<boolean>;
}

/** The checks that also work after a restart, by the kind of request. */
export const recordChecks = new Map<string, () => Promise<RecordCheck<unknown, unknown>>>();
