import { LogUtils } from '../../core/log/LogUtils';
import { push } from '../../core/platform/push';
import { Variables } from '../../core/Variables';
import { UserManagementBloc } from '../accounts';

/** Tells the back end where push messages reach the member. */
export function registerForPush(token: string | null): void {
  const user = Variables.primaryUser;
  if (token && user) {
    user.firebaseToken = token;
    UserManagementBloc.savePushToken(token).catch((error) => LogUtils.log('push_token', error));
  } else if (!token && !user?.firebaseToken) {
    void LogUtils.log('firebase_token', 'cannot retrieve token');
  }
}

let isAnswered = false;

/** Whether a tap on a push message started the app. Said once: whoever signs in later did not come for that message. */
export async function cameByPush(): Promise<boolean> {
  if (isAnswered) return false;
  isAnswered = true;
  return push.hasStartedApp();
}
