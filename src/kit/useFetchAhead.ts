import { useEffect } from 'react';
import { Nav, type PagePath } from '../core/Nav';

/** Fetches the code of the pages that a tap on this view opens, before the tap comes. */
export const useFetchAhead = (...pages: readonly PagePath[]): void => useActionsAhead(pages);

/** The same for the actions of a feed's items. Those that open no page are passed over. */
export function useActionsAhead(actions: readonly (string | null | undefined)[]): void {
  const all = actions.join('\n');
  useEffect(() => Nav.fetchAhead(all.split('\n') as PagePath[]), [all]);
}
