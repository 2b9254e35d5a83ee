import { Constants } from '../../core/Constants';
import { localTime } from '../../core/dates';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { logout } from '../accounts';

const MAX_ABSENCE = Constants.hour;
/** The network may set a phone's clock back by a few minutes. */
const CLOCK_CORRECTION = 5 * Constants.minute;

/** Kept in memory too: the stored local time is wrong after a change of time zone, and missing if the storage is full. */
let lastSeen: number | null = null;

function rememberNow(): Promise<void> {
  lastSeen = Date.now();
  return TempData.save('lastSeenAt', localTime());
}

/** Signs out a member who was away for an hour or more, or whose clock was set back in the meantime. */
export async function sessionLogout(): Promise<void> {
  const absence = Date.now() - (lastSeen ?? Date.parse(String(await TempData.get('lastSeenAt'))));
  const isShort = absence > -CLOCK_CORRECTION && absence < MAX_ABSENCE;
  // If nobody is signed in, open pages may hold a half-filled registration.
  if (isShort || Number.isNaN(absence) || !Variables.primaryUser) return;
  Nav.closeDownTo('/');
  await logout();
}

/** Checks for a timeout each time the app comes to the foreground. */
export function sessionListener(): void {
  listenToLifecycle((to) => {
    const handled = to === 'foreground' ? sessionLogout().then(rememberNow) : rememberNow();
    handled.catch((error) => LogUtils.log('session', error));
  });
}
