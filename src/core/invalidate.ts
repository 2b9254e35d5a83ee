import { Observer, useNews } from './Observer';
import { onMemberChange } from './session';

const caches = new Set<() => void>();
const refetches = new Observer(0);
/** What the member has sent and not heard of yet. */
const submissions = new Set<object>();
let isStale = false;

onMemberChange(() => submissions.clear());

function refetch(): void {
  isStale = false;
  refetches.setValue(refetches.latest + 1);
}

/** Registers how a cache of back-end answers is emptied: after each change, and for the next member. */
export function onInvalidate(clear: () => void): void {
  caches.add(clear);
  onMemberChange(clear);
}

/**
 * Call this after a change: what was read before it is stale. Caches are emptied at once, and open pages refetch. `settle`
 * calls it for every back end.
 */
export function invalidate(): void {
  for (const clear of caches) clear();
  isStale = true;
  if (submissions.size === 0) refetch();
}

/** Lets open pages refetch once at the end, however many changes a submission makes: a claim may have several files. */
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

/** For an open view that doesn't load with `Load` or `useLoaded`: they refetch by themselves. */
export const useRefetch = (read: () => void): void => useNews(refetches, read);
