import { useState } from 'react';
import { CallFailure } from '../core/http/http';
import { Observer } from '../core/Observer';
import { getString } from '../core/Variables';
import { useTries } from './useTries';

/** What a tap begins and the member waits for. A `LoadingPage` shows it. */
export interface Attempt {
  loading: Observer<string | null>;
  /** Ends the waiting. The try then fails as "cancelled", whatever comes of it. */
  cancel: () => void;
  /** The text says what is waited for. */
  run: <T>(work: (signal: AbortSignal) => Promise<T>, text?: string) => Promise<T>;
}

export function useAttempt(): Attempt {
  const { begin, cancel } = useTries();
  const [loading] = useState(() => new Observer<string | null>(null));
  const run: Attempt['run'] = async (work, text = getString().loading) => {
    const signal = begin();
    loading.setValue(text);
    return work(signal).finally(() => {
      if (signal.aborted) throw new CallFailure('cancelled');
      loading.setValue(null);
    });
  };
  return { loading, cancel, run };
}

/** Of a page that has nobody wait. */
export const noAttempt: Pick<Attempt, 'loading' | 'cancel'> = {
  loading: new Observer<string | null>(null),
  cancel: () => {},
};
