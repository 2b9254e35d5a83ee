import { useEffect } from 'react';
import { Nav, type PagePath } from '../core/Nav';

/** Prefetches the code of the pages that a tap on this view can open. */
export const usePrefetch = (...pages: readonly PagePath[]): void => usePrefetchActions(pages);

/** The same for the actions of a feed's items. Actions that open no page are ignored. */
export function usePrefetchActions(actions: readonly (string | null | undefined)[]): void {
  const all = actions.join('\n');
  useEffect(() => Nav.prefetch(all.split('\n') as PagePath[]), [all]);
}
