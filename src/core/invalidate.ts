import { useEffect, useEffectEvent } from 'react';
import { Observer, useOnChange } from './Observer';
import { listenToLifecycle } from './platform/lifecycle';
import { onMemberChange } from './session';

const caches = new Set<() => void>();
const refetches = new Observer(0);
/** Submissions in flight. */
const submissions = new Set<object>();
let isStale = false;

onMemberChange(() => submissions.clear());

function refetch(): void {
  isStale = false;
  refetches.setValue(refetches.latest + 1);
}

// What has been read may be old by now. Open pages show it until the new answers come.
listenToLifecycle((to) => to === 'foreground' && refetch());

/** Registers a function that empties a cache of back-end answers. It runs after each change and for the next member. */
export function onInvalidate(clear: () => void): void {
  caches.add(clear);
  onMemberChange(clear);
}

/**
 * Call this after a change: what was read before is stale. It empties the caches, and open pages refetch. `settle`
 * calls it for every back end.
 */
export function invalidate(): void {
  for (const clear of caches) clear();
  isStale = true;
  if (submissions.size === 0) refetch();
}

/** Makes open pages refetch only once, at the end of a submission: a claim may upload several files. */
export async function refetchAfter<T>(submission: () => Promise<T>): Promise<T> {
  const running = {};
  submissions.add(running);
  try {
    return await submission();
  } finally {
    submissions.delete(running);
    if (isStale) refetch();
  }
}

/**
 * Calls back after a change, when the member returns to the app, and at midnight. For components that don't load with
 * `Load` or `useLoaded`, which refetch by themselves.
 */
export function useRefetch(read: () => void): void {
  useOnChange(refetches, read);
  const atMidnight = useEffectEvent(read);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      timer = setTimeout(tell, new Date().setHours(24, 0, 0, 0) - Date.now());
    };
    const tell = () => {
      atMidnight();
      wait();
    };
    wait();
    return () => clearTimeout(timer);
  }, []);
}
