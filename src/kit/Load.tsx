import { type ReactNode, useCallback, useEffect, useEffectEvent, useState } from 'react';
import { CallFailure, type Trouble } from '../core/http/http';
import { onInvalidate, useRefetch } from '../core/invalidate';
import { isMissingCode } from '../core/isMissingCode';
import { useNews } from '../core/Observer';
import { listenToLifecycle } from '../core/platform/lifecycle';
import { forMember, people } from '../core/session';
import { getString } from '../core/Variables';
import { OfflineView } from './loading/OfflineView';
import { useOldContent } from './loading/OldContent';
import { useRetryOnline } from './loading/useRetryOnline';
import { WaitingRows } from './loading/WaitingRows';
import { Notice, SignedOutNotice } from './prompts/Notice';

/** Why there is nothing to show yet. */
type Missing = 'loading' | 'failed' | Trouble;

/** What a page waits for, or why it is missing. An empty list is the thing itself. */
export type Loaded<T extends object> = Missing | T;

/** Gets what a page shows. `of` holds all that the answer depends on. The signal says when nobody waits any more. */
type Source<T extends object, Q> = (of: Q, signal: AbortSignal) => Promise<T | null>;

/** Why something did not come, in a word. */
export function troubleIn(error: unknown) {
  if (isMissingCode(error)) return 'no connection';
  return error instanceof CallFailure ? error.outcome : 'failed';
}

/** What each source has answered last, by what was asked. */
let answers = new WeakMap<object, Map<string, object>>();

onInvalidate(() => {
  answers = new WeakMap();
});

const questionOf = (of: unknown): string => JSON.stringify(of) ?? '';

/** A page that opens again finds what it showed if it asks the same function. One written into the page is new each time. */
function answersOf(from: object): Map<string, object> {
  const kept = answers.get(from) ?? new Map<string, object>();
  answers.set(from, kept);
  return kept;
}

/** Asks before a page does: it then opens with the answer, and asks anew behind. */
export async function loadAhead<T extends object, Q>(from: Source<T, Q>, of?: Q): Promise<void> {
  // An answer that comes after a change is dropped with the map that it was meant for.
  const kept = answersOf(from);
  const value = await from(of as Q, new AbortController().signal);
  if (value) kept.set(questionOf(of), value);
}

/** Tells when the member comes back to the app, and when a new day begins. Answers the way to stop. */
function whenOld(tell: () => void): () => void {
  const midnight = new Date().setHours(24, 0, 0, 0);
  const timer = setTimeout(tell, midnight - Date.now());
  const stopListening = listenToLifecycle((to) => to === 'foreground' && tell());
  return () => {
    clearTimeout(timer);
    stopListening();
  };
}

/**
 * Asks when the page opens, for each new `of`, and after each change that the member makes. Null is a failure, as a
 * rejection is. The last answer stays in sight until there is a new one, and the page says so when none can be had.
 * "live" is for what changes by itself, such as steps: it is also read when the member comes back to the app, and when a
 * new day begins. "fresh" is for what must not be old, such as a balance, and for what must not change under her finger:
 * nothing is shown of an earlier reading, and only the page itself asks again. Also returns a function that does so.
 */
export function useLoaded<T extends object, Q>(
  from: Source<T, Q>,
  of?: Q,
  how?: 'fresh' | 'live' | false,
): [Loaded<T>, () => void] {
  const question = questionOf(of);
  const [attempt, setAttempt] = useState(1);
  const [answer, setAnswer] = useState<{ question: string; attempt: number; value: Loaded<T> } | null>(null);
  const [source] = useState(() => from);
  if (how !== 'fresh' && source !== from)
    throw new Error('A page loads from a function of its module, not from one written into it');
  const [kept, setKept] = useState(() => answersOf(source));
  const ask = useEffectEvent((signal: AbortSignal) => from(of as Q, signal));
  useEffect(() => {
    const waiting = new AbortController();
    // After a change it is another map. The page shows the earlier one until this answer comes.
    const latest = answersOf(source);
    const take = (value: Loaded<T>) => {
      if (waiting.signal.aborted) return;
      if (typeof value !== 'string') {
        latest.set(question, value);
        setKept(latest);
      }
      setAnswer({ question, attempt, value });
    };
    forMember(() => ask(waiting.signal)).then(
      (value) => take(value ?? 'failed'),
      (error) => take(troubleIn(error)),
    );
    return () => waiting.abort();
  }, [question, attempt, source]);

  const tryAgain = useCallback(() => setAttempt((times) => times + 1), []);
  useRefetch(() => {
    if (how !== 'fresh') tryAgain();
  });
  const isLive = how === 'live';
  // biome-ignore lint/correctness/useExhaustiveDependencies: each reading waits for the next day
  useEffect(() => (isLive ? whenOld(tryAgain) : undefined), [isLive, tryAgain, attempt]);
  const last = answer?.question === question ? answer.value : 'loading';
  const isWaiting = last === 'loading' || answer?.attempt !== attempt;
  const content = how === 'fresh' ? undefined : (kept.get(question) as T | undefined);
  const trouble = typeof last === 'string' && last !== 'loading' ? last : null;
  const isLate = useIsLate(isWaiting);
  // She may have signed in again.
  useNews(people, () => {
    if (trouble === 'signed out') tryAgain();
  });
  useOldContent(content ? (trouble ?? (isLate ? 'late' : null)) : null, isWaiting ? null : tryAgain);
  return [content ?? (isWaiting ? 'loading' : last), tryAgain];
}

/** A reading that takes longer leaves the member with the last one, and she is told. */
const LATE = 2_000;

function useIsLate(isWaiting: boolean): boolean {
  const [isLate, setLate] = useState(false);
  // One that has ended is late no more.
  if (isLate && !isWaiting) setLate(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setLate(true), LATE);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  return isWaiting && isLate;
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
  if (state === 'loading') return <WaitingRows text={text} onCancel={onCancel} />;
  if (state === 'signed out') return <SignedOutNotice />;
  return state === 'no connection' ? <Offline onRetry={onRetry} onCancel={onCancel} /> : <Notice onRetry={onRetry} />;
}

function Offline({ onRetry, onCancel }: Pick<StateProps, 'onRetry' | 'onCancel'>) {
  useRetryOnline(onRetry);
  return <OfflineView label={getString().tryAgain} onPress={onRetry} onCancel={onCancel} />;
}

interface Props<T extends object, Q> extends Pick<StateProps, 'text' | 'onCancel'> {
  from: Source<T, Q>;
  /** What is asked for, such as a period: another one loads anew. */
  of?: Q;
  /** Nothing of an earlier reading is shown. */
  fresh?: boolean;
  children: (value: T) => ReactNode;
}

/** Shows what is loaded; until then its state. */
export function Load<T extends object, Q>({ from, of, fresh, children, ...waiting }: Props<T, Q>) {
  const [value, tryAgain] = useLoaded(from, of, fresh && 'fresh');
  return typeof value === 'string' ? <LoadState state={value} onRetry={tryAgain} {...waiting} /> : children(value);
}
