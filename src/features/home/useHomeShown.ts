import { useEffect } from 'react';
import { homeShown } from '../../core/appEvents';
import type { EventName } from '../../core/log/EventName';
import type { PageName } from '../../core/Nav';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { configuration, Variables } from '../../core/Variables';
import { homeVersion } from './homeVersion';

/** Checks that only the app's own home pages make, not a feed or another page in their place. */
const OWN_CHECKS = ['medicine_reminders', 'last_conversation', 'bookings'] as const;

function leftOut(home: PageName): readonly EventName[] {
  const version = home === '/home' ? homeVersion(configuration()) : 'feed';
  if (version === 'feed') return OWN_CHECKS;
  // The second version has a tab for support.
  return version === 'v2' ? ['last_conversation'] : [];
}

/** Lets features show urgent prompts when the home opens, and when the member returns to the app. */
export function useHomeShown(home: PageName): void {
  useEffect(() => {
    const left = leftOut(home);
    // After a session timeout the member is already signed out.
    const tell = () => void (Variables.primaryUser && homeShown.emitInTurn(left));
    tell();
    return listenToLifecycle((to) => to === 'foreground' && tell());
  }, [home]);
}
