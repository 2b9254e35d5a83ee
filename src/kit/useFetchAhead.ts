import { useEffect } from 'react';
import { Nav } from '../core/Nav';

/** Fetches the code of the pages that a tap on this view opens before the tap comes. Other actions are passed over. */
export function useFetchAhead(...actions: readonly (string | null | undefined)[]): void {
  const all = actions.join('\n');
  useEffect(() => Nav.fetchAhead(all.split('\n')), [all]);
}
