import { type ComponentProps, type ReactNode, useCallback, useEffect, useEffectEvent, useState } from 'react';
import { failureReasonIn } from '../core/http/errorMessage';
import type { FailureReason } from '../core/http/http';
import { onInvalidate, useRefetch } from '../core/invalidate';
import { useOnChange } from '../core/Observer';
import { forMember, people } from '../core/session';
import { getString } from '../core/Variables';
import { OfflineView } from './loading/OfflineView';
import { SkeletonRows } from './loading/SkeletonRows';
import { useStaleContent } from './loading/StaleContent';
import { useRetryOnline } from './loading/useRetryOnline';
import { LoadFailed, SignedOutNotice } from './prompts/LoadFailed';

/** Why there is nothing to show yet. */
type Missing = 'loading' | 'failed' | FailureReason;

/** The content, or why it is missing. An empty list is content. */
export type Loaded<T extends object> = Missing | T;

/** Fetches what a page shows. Only `of` may change the answer. The signal aborts when the page no longer waits. */
type Source<T extends object, Q> = (of: Q, signal: AbortSignal) => Promise<T | null>;

/** The cache: the last answer of each source function, by its parameters. */
let answers = new WeakMap<object, Map<string, object>>();

onInvalidate(() => {
  answers = new WeakMap();
});

const questionOf = (of: unknown): string => JSON.stringify(of) ?? '';

/** How a page loads, if not in the usual way: see `useLoaded`. */
type How = 'fresh' | 'once';

/** The cache is keyed by the function, so a function written into the page would never find its answers. */
function answersOf(from: object, how?: How): Map<string, object> {
  if (how) return new Map();
  const kept = answers.get(from) ?? new Map<string, object>();
  answers.set(from, kept);
  return kept;
}

/** Prefetches an answer: the page opens with it and reloads in the background. */
export async function preload<T extends object, Q>(from: Source<T, Q>, of?: Q): Promise<void> {
  // If a change clears the cache meanwhile, this answer goes into the old map and is dropped with it.
  const kept = answersOf(from);
  const value = await from(of as Q, new AbortController().signal);
  if (value) kept.set(questionOf(of), value);
}

/**
 * Loads when the page opens, when `of` changes, after each change that the member makes, when she returns to the app, and
 * at midnight. Null is a failure, like a rejection. The cached answer stays in sight until a new one comes; if none can
 * be had, the page says so.
 * "fresh" is for what changes all the time, such as who is online: nothing comes from the cache. "once" is for what must
 * not change under her finger: then also only the page itself reloads.
 * Also returns a function that reloads.
 */
export function useLoaded<T extends object, Q>(from: Source<T, Q>, of?: Q, how?: How): [Loaded<T>, () => void] {
  const question = questionOf(of);
  const [attempt, setAttempt] = useState(1);
  const [answer, setAnswer] = useState<{ question: string; attempt: number; value: Loaded<T> } | null>(null);
  const [source] = useState(() => from);
  if (how !== 'once' && source !== from)
    throw new Error('A page loads from a function of its module, not from one written into it');
  const [kept, setKept] = useState(() => answersOf(source, how));
  const ask = useEffectEvent((signal: AbortSignal) => from(of as Q, signal));
  useEffect(() => {
    const waiting = new AbortController();
    // After a change this is a new map. The page shows the old one until this answer comes.
    const latest = answersOf(source, how);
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
      (error) => take(failureReasonIn(error)),
    );
    return () => waiting.abort();
  }, [question, attempt, source, how]);

  const tryAgain = useCallback(() => setAttempt((times) => times + 1), []);
  useRefetch(() => {
    if (how !== 'once') tryAgain();
  });
  const last = answer?.question === question ? answer.value : 'loading';
  const isWaiting = last === 'loading' || answer?.attempt !== attempt;
  const content = how === 'once' ? undefined : (kept.get(question) as T | undefined);
  const trouble = typeof last === 'string' && last !== 'loading' ? last : null;
  const isLate = useIsLate(isWaiting);
  // She may have signed in again. Not every page shows a `LoadState`.
  useOnChange(people, () => {
    if (trouble === 'signed out') tryAgain();
  });
  useStaleContent(content ? (trouble ?? (isLate ? 'late' : null)) : null, isWaiting ? null : tryAgain);
  return [content ?? (isWaiting ? 'loading' : last), tryAgain];
}

/** After this time a reload counts as slow: the page then says that its content is stale. */
const LATE = 2_000;

export function useIsLate(isWaiting: boolean): boolean {
  const [isLate, setLate] = useState(false);
  if (isLate && !isWaiting) setLate(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setLate(true), LATE);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  return isWaiting && isLate;
}

interface StateProps extends ComponentProps<typeof SkeletonRows> {
  state: Missing;
  onRetry: () => void;
}

/** Stands in for missing content: a skeleton, or why loading failed and a button to retry. */
export function LoadState({ state, onRetry, ...waiting }: StateProps) {
  if (state === 'loading') return <SkeletonRows {...waiting} />;
  if (state === 'signed out') return <SignedOutNotice onRetry={onRetry} />;
  return state === 'no connection' ? (
    <Offline onRetry={onRetry} onCancel={waiting.onCancel} />
  ) : (
    <LoadFailed onRetry={onRetry} />
  );
}

function Offline({ onRetry, onCancel }: Pick<StateProps, 'onRetry' | 'onCancel'>) {
  useRetryOnline(onRetry);
  return <OfflineView label={getString().tryAgain} onPress={onRetry} onCancel={onCancel} />;
}

interface Props<T extends object, Q> extends Pick<StateProps, 'text' | 'onCancel'> {
  from: Source<T, Q>;
  /** The parameters, such as a period. New ones load again. */
  of?: Q;
  how?: How;
  children: (value: T) => ReactNode;
}

/** Shows the loaded content, and a skeleton or the error until then. */
export function Load<T extends object, Q>({ from, of, how, children, ...waiting }: Props<T, Q>) {
  const [value, tryAgain] = useLoaded(from, of, how);
  return typeof value === 'string' ? <LoadState state={value} onRetry={tryAgain} {...waiting} /> : children(value);
}
