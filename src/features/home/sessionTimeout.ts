import { Constants } from '../../core/Constants';
import { localTime } from '../../core/dates';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { logout } from '../accounts';

const LONGEST_ABSENCE = Constants.hour;
/** Phones set their clocks by the network, also backwards. */
const CORRECTION = 5 * Constants.minute;

/** The instant, in this run. The text on the phone means another one after a journey, and a full phone keeps none. */
let lastSeen: number | null = null;

function rememberNow(): Promise<void> {
  lastSeen = Date.now();
  return TempData.save('lastSeenAt', localTime());
}

/** Signs out a member who was away for an hour or more, or whose clock was set back meanwhile. */
export async function sessionLogout(): Promise<void> {
  const absence = Date.now() - (lastSeen ?? Date.parse(String(await TempData.get('lastSeenAt'))));
  const isShort = absence > -CORRECTION && absence < LONGEST_ABSENCE;
  if (isShort || Number.isNaN(absence)) return;
  // Open pages show the member's data. Without a member they may hold a half-filled registration.
  if (Variables.primaryUser) Nav.closeDownTo('/');
  await logout();
}

/** Keeps an eye on absences for the life of the process. */
export function sessionListener(): void {
  listenToLifecycle((to) => {
    const handled = to === 'foreground' ? sessionLogout().then(rememberNow) : rememberNow();
    handled.catch((error) => LogUtils.log('session', error));
  });
}
