import { LogUtils } from '../../core/log/LogUtils';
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
