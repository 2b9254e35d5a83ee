import { useEffect, useState } from 'react';
import { CallFailure } from '../core/http/http';
import { Observer } from '../core/Observer';
import { forMember } from '../core/session';
import { getString } from '../core/Variables';

/** The signal aborts once the result is no longer wanted. */
type Work<T> = (signal: AbortSignal) => Promise<T>;

/** Runs what a tap starts, one task at a time. The surrounding `LoadingPage` shows the spinner. */
export class Task {
  /** The spinner's text; null while nothing runs. */
  readonly loading = new Observer<string | null>(null);
  /** Whether the running task can't be undone. */
  isCommitted = false;
  private latest = new AbortController();

  /** Runs a task that can be cancelled: it then rejects as "cancelled" at once, and a late result is dropped. */
  readonly run = <T>(work: Work<T>, text?: string): Promise<T> => {
    const { promise, resolve, reject } = Promise.withResolvers<T>();
    const begin: Work<T> = (signal) => {
      signal.addEventListener('abort', () => reject(new CallFailure('cancelled')));
      return work(signal);
    };
    this.waitFor(begin, text).then(resolve, reject);
    // After a sign-out this promise never settles: the page is closed.
    return forMember(() => promise);
  };

  /** Runs a task that can't be undone. The spinner has no cancel button; who leaves the page is still told the result. */
  readonly commit = <T>(work: Work<T>, text?: string): Promise<T> => forMember(() => this.waitFor(work, text, true));

  private async waitFor<T>(work: Work<T>, text = getString().loading, isCommitted = false): Promise<T> {
    this.isCommitted = isCommitted;
    this.latest.abort();
    this.latest = new AbortController();
    const { signal } = this.latest;
    this.loading.setValue(text);
    try {
      return await work(signal);
    } finally {
      // By now the text may belong to the next task.
      if (!signal.aborted) this.loading.setValue(null);
    }
  }

  readonly cancel = (): void => {
    this.latest.abort();
    if (this.loading.latest !== null) this.loading.setValue(null);
  };
}

/** Leaving the page cancels the task. */
export function useTask(): Task {
  const [task] = useState(() => new Task());
  useEffect(() => task.cancel, [task]);
  return task;
}
