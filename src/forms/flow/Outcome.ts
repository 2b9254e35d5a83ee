import type { Result } from '../../core/models/Result';

/** What came of a request. */
export interface Outcome extends Result {
  /** Nothing was sent: the member has to know of an earlier request first. */
  isHeldBack?: boolean;
  /** It went out as it was, but the member has changed her answers since. */
  isOutdated?: boolean;
  /** Only while its documents could not be sent: sends them alone. Null where that would not help. */
  sendRest?: (() => Promise<Outcome>) | null;
  /** When it went out, where it was not sent again: an earlier request had asked for the same. */
  sentBefore?: string;
  /** Of a request in several parts that is not complete: what has arrived, by name. */
  arrived?: string;
  /** For a request that does not wait for its documents: what came of it in the end. */
  later?: Promise<Outcome>;
}
