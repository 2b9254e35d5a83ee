import { LogUtils } from '../../core/log/LogUtils';
import { forMember } from '../../core/session';
import { Variables } from '../../core/Variables';
import { savePushToken } from '../accounts';
import { NotificationsBloc } from './NotificationsBloc';

/** Sends the push token to the back end. A token that arrives later is sent when the home opens next. */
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
