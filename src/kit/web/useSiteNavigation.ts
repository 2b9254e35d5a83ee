import { useContext, useRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { Nav, PageId } from '../../core/Nav';
import { hasJustTouched } from '../TapGuard';

/** Nobody taps sooner after a site has appeared. */
const PAUSE = 1000;

/** Whether the member has just tapped inside a site. The site's scripts can't fake this. */
export async function hasTapped(): Promise<boolean> {
  // A browser says that there was a tap, but not where. After a tap inside a site, its iframe has the focus.
  if (Platform.OS === 'web') return navigator.userActivation.isActive && document.activeElement?.tagName === 'IFRAME';
  // A screen reader taps without a touch.
  return hasJustTouched() || (await AccessibilityInfo.isScreenReaderEnabled());
}

/**
 * Returns a function that opens a page for a site, but only after the member has tapped: the site's scripts must not
 * lead her away.
 * A chat bot may do so without a tap, but not again and again.
 */
export function useSiteNavigation(isBot = false): (go: () => unknown) => Promise<void> {
  const page = useContext(PageId);
  const quietSince = useRef(isBot ? Number.NEGATIVE_INFINITY : performance.now());
  const isAway = useRef(false);
  return async (go) => {
    const isQuiet = performance.now() - quietSince.current > PAUSE;
    if (isBot) quietSince.current = performance.now();
    if (!isQuiet || isAway.current) return;
    isAway.current = true;
    try {
      if ((!isBot && !(await hasTapped())) || !Nav.isOnTop(page)) return;
      await go();
      quietSince.current = performance.now();
    } finally {
      isAway.current = false;
    }
  };
}
