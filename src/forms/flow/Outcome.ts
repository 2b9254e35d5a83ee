import type { Result } from '../../core/models/Result';

export interface Outcome extends Result {
  /** Nothing was sent: the member must first know about an earlier request. */
  isHeldBack?: boolean;
  /** The request was sent, but the member has changed her answers since. */
  isOutdated?: boolean;
  /** Set if documents could not be sent: sends only those. Null if a retry would not help. */
  sendRest?: (() => Promise<Outcome>) | null;
  /** When an earlier request for the same was sent. This one was not sent again. */
  sentBefore?: string;
  /** For a request in several parts that is not complete: the names of the parts that have arrived. */
  arrived?: string;
  /** Shown beside an unknown outcome: which other parts were refused or not sent, and why. */
  refusal?: string;
  /** For a request that does not wait for its documents: the outcome including them. */
  later?: Promise<Outcome>;
}
