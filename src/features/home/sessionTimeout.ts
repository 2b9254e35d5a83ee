import { Constants } from '../../core/Constants';
import { localTime } from '../../core/dates';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { TempData } from '../../core/stores/TempData';
import { Variables } from '../../core/Variables';
import { UserManagementBloc } from '../accounts';

const LONGEST_ABSENCE = Constants.hour;

const rememberNow = (): Promise<void> => TempData.save('lastSeenAt', localTime());

/** Signs out a member who was away for an hour or more. */
export async function sessionLogout(): Promise<void> {
  const lastSeenAt = await TempData.get('lastSeenAt');
  const absence = Date.now() - Date.parse(String(lastSeenAt));
  if (!(absence >= LONGEST_ABSENCE)) return;
  // Open pages show the member's data. Without a member they may hold a half-filled registration.
  if (Variables.primaryUser) Nav.closeDownTo('/');
  await UserManagementBloc.instance.logout();
}

/** Keeps an eye on absences for the life of the process. */
export function sessionListener(): void {
  listenToLifecycle((to) => {
    const handled = to === 'foreground' ? sessionLogout().then(rememberNow) : rememberNow();
    handled.catch((error) => LogUtils.log('session', error));
  });
}
