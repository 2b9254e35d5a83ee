import { type ReactElement, useEffect, useEffectEvent, useState } from 'react';
import { CallFailure, type Trouble } from '../core/http/http';
import { sameMember } from '../core/session';
import { getString } from '../core/Variables';
import { BusyOverlay } from './loading/BusyOverlay';
import { OfflineView } from './loading/OfflineView';
import { Notice } from './prompts/Notice';

/** Why there is nothing to show yet. */
type Missing = 'loading' | 'failed' | Trouble;

/** What a page waits for, or why it is missing. An empty list is the thing itself. */
export type Loaded<T extends object> = Missing | T;

/** The signal says when nobody waits any more. */
type Source<T extends object> = (signal: AbortSignal) => Promise<T | null>;

/** Why something did not come, in a word. */
export const troubleIn = (error: unknown) => (error instanceof CallFailure ? error.outcome : 'failed');

/** Asks when the page opens and for each new `of`; null is a failure, as a rejection is. Answers the way to ask again too. */
export function useLoaded<T extends object>(from: Source<T>, of = ''): [Loaded<T>, () => void] {
  const [attempt, setAttempt] = useState(1);
  const [answer, setAnswer] = useState<{ to: string; value: Loaded<T> } | null>(null);
  const question = `${attempt} ${of}`;
  const ask = useEffectEvent(from);
  useEffect(() => {
    const waiting = new AbortController();
    const isSameMember = sameMember();
    const take = (value: Loaded<T>) => {
      if (!waiting.signal.aborted && isSameMember()) setAnswer({ to: question, value });
    };
    ask(waiting.signal).then(
      (value) => take(value ?? 'failed'),
      (error) => take(troubleIn(error)),
    );
    return () => waiting.abort();
  }, [question]);
  return [answer?.to === question ? answer.value : 'loading', () => setAttempt(attempt + 1)];
}

interface StateProps {
  state: Missing;
  onRetry: () => void;
  /** What is being waited for, in words. */
  text?: string;
  /** Whoever can give up waiting gets a button for it. */
  onCancel?: () => void;
}

/** Stands in the place of what is not there: that it is on its way, or why it did not come and how to try again. */
export function LoadState({ state, onRetry, text, onCancel }: StateProps) {
  if (state === 'loading') return <BusyOverlay text={text} onCancel={onCancel} />;
  if (state !== 'no connection') return <Notice onRetry={onRetry} />;
  return <OfflineView label={getString().tryAgain} onPress={onRetry} onCancel={onCancel} />;
}

interface Props<T extends object> extends Pick<StateProps, 'text' | 'onCancel'> {
  from: Source<T>;
  /** What is asked for, such as a period: another one loads anew. */
  of?: string;
  children: (value: T) => ReactElement | null;
}

/** Shows what is loaded; until then its state. */
export function Load<T extends object>({ from, of, children, ...waiting }: Props<T>) {
  const [value, tryAgain] = useLoaded(from, of);
  return typeof value === 'string' ? <LoadState state={value} onRetry={tryAgain} {...waiting} /> : children(value);
}
