import { useEffect } from 'react';
import { Nav, type PagePath } from '../core/Nav';

/** Prefetches the code of the pages that a tap on this view can open. */
export const useFetchAhead = (...pages: readonly PagePath[]): void => useActionsAhead(pages);

/** The same for the actions of a feed's items. Actions that open no page are ignored. */
export function useActionsAhead(actions: readonly (string | null | undefined)[]): void {
  const all = actions.join('\n');
  useEffect(() => Nav.fetchAhead(all.split('\n') as PagePath[]), [all]);
}
