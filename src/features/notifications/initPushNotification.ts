import { LogUtils } from '../../core/log/LogUtils';
import { forMember } from '../../core/session';
import { Variables } from '../../core/Variables';
import { savePushToken } from '../accounts';
import { NotificationsBloc } from './NotificationsBloc';

/** Tells the back end where push messages reach the member. A token that comes later waits for the next opening of the home. */
export async function initPushNotification(): Promise<void> {
  const token = await forMember(() => NotificationsBloc.instance.getPushToken());
  const user = Variables.primaryUser;
  if (token && user) {
    user.firebaseToken = token;
    savePushToken(token).catch((error) => LogUtils.log('push_token', error));
  } else if (!token && !user?.firebaseToken) {
    void LogUtils.log('firebase_token', 'cannot retrieve token');
  }
}
