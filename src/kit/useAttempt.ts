import { useEffect, useState } from 'react';
import { CallFailure } from '../core/http/http';
import { Observer } from '../core/Observer';
import { forMember } from '../core/session';
import { getString } from '../core/Variables';

/** What is to be done. The signal says when nobody waits for it any more. */
type Work<T> = (signal: AbortSignal) => Promise<T>;

/** What a tap begins and the member waits for, one thing at a time. The `LoadingPage` around the page shows it. */
export class Attempt {
  /** What is waited for, in words; null while nothing is. */
  readonly loading = new Observer<string | null>(null);
  /** Whether that cannot be taken back. */
  isCommitted = false;
  private latest = new AbortController();

  /** Does what can be given up. Then it fails as "cancelled" at once, and whatever still comes of it is dropped. */
  readonly run = <T>(work: Work<T>, text?: string): Promise<T> => {
    const { promise, resolve, reject } = Promise.withResolvers<T>();
    const begin: Work<T> = (signal) => {
      signal.addEventListener('abort', () => reject(new CallFailure('cancelled')));
      return work(signal);
    };
    this.waitFor(begin, text).then(resolve, reject);
    // A sign-out closes the page, which nobody is told.
    return forMember(() => promise);
  };

  /** Does what cannot be taken back: whoever gives up waits no longer, and is told all the same what became of it. */
  readonly commit = <T>(work: Work<T>, text = getString().loading): Promise<T> =>
    forMember(() => this.waitFor(work, text, true));

  private async waitFor<T>(work: Work<T>, text = getString().loading, isCommitted = false): Promise<T> {
    this.isCommitted = isCommitted;
    this.latest.abort();
    this.latest = new AbortController();
    const { signal } = this.latest;
    this.loading.setValue(text);
    try {
      return await work(signal);
    } finally {
      // The text may by now be that of the next one.
      if (!signal.aborted) this.loading.setValue(null);
    }
  }

  /** Ends the waiting. */
  readonly cancel = (): void => {
    this.latest.abort();
    if (this.loading.latest !== null) this.loading.setValue(null);
  };
}

/** Of a page. Whoever leaves it ends the waiting. */
export function useAttempt(): Attempt {
  const [attempt] = useState(() => new Attempt());
  useEffect(() => attempt.cancel, [attempt]);
  return attempt;
}
