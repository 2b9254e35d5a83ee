import { useContext, useRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { Nav, PageId } from '../../core/Nav';
import { hasJustTouched } from '../TapRest';

/** Nobody taps sooner after a site came into sight. */
const PAUSE = 1000;

/** Whether the member has just tapped something in a site. No script within it can claim that. */
async function hasTapped(): Promise<boolean> {
  // A browser tells that there was a tap, but not where: within a site the keyboard has gone there too.
  if (Platform.OS === 'web') return navigator.userActivation.isActive && document.activeElement?.tagName === 'IFRAME';
  // A screen reader taps without a touch.
  return hasJustTouched() || (await AccessibilityInfo.isScreenReaderEnabled());
}

/**
 * Goes where a button of a site leads. What the site's scripts do by themselves must not lead the member away. A chat bot
 * may, as one does that has nothing to ask; but not on and on.
 */
export function useLead(isBot = false): (go: () => unknown) => Promise<void> {
  const page = useContext(PageId);
  const quietSince = useRef(isBot ? Number.NEGATIVE_INFINITY : performance.now());
  const isAway = useRef(false);
  return async (go) => {
    const isQuiet = performance.now() - quietSince.current > PAUSE;
    if (isBot) quietSince.current = performance.now();
    if (!isQuiet || isAway.current) return;
    isAway.current = true;
    if ((isBot || (await hasTapped())) && Nav.isOnTop(page)) {
      await go();
      quietSince.current = performance.now();
    }
    isAway.current = false;
  };
}
