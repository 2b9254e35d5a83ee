import { useContext, useRef } from 'react';
import { Nav, PageId } from '../../core/Nav';

/** Nobody taps sooner after a site came into sight, or after another tap. What does is a script. */
const PAUSE = 1000;

/**
 * Goes where a button of a site leads. What the site's scripts do by themselves must not lead the member on and on.
 * `quiet` is the moment since which nothing was tapped.
 */
export function useLead(quiet = performance.now()): (go: () => unknown) => Promise<void> {
  const page = useContext(PageId);
  const quietSince = useRef(quiet);
  const isAway = useRef(false);
  return async (go) => {
    const isTap = performance.now() - quietSince.current > PAUSE;
    quietSince.current = performance.now();
    if (!isTap || isAway.current || !Nav.isOnTop(page)) return;
    isAway.current = true;
    await go();
    isAway.current = false;
    quietSince.current = performance.now();
  };
}
