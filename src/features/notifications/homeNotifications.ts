import { failureReasonIn } from '../../core/http/errorMessage';
import { LogUtils } from '../../core/log/LogUtils';
import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
import type { Loaded } from '../../kit/Load';
import type { AppNotification } from './AppNotification';
import { CommunicationBloc } from './CommunicationBloc';

/** The scheme's notifications for the signed-in member, shared by all pages. */
export const homeNotifications = new Observer<Loaded<readonly AppNotification[]>>([]);

/** If a refresh fails, the current notifications stay. */
export async function getHomeNotifications(): Promise<void> {
  const hasSome = typeof homeNotifications.latest !== 'string' && homeNotifications.latest.length > 0;
  if (!hasSome) homeNotifications.setValue('loading');
  const fetched = await CommunicationBloc.getNotifications().catch((error) => {
    void LogUtils.log('get_notifications', error);
    return failureReasonIn(error);
  });
  if (typeof fetched !== 'string' || !hasSome) homeNotifications.setValue(fetched);
}

onMemberChange(() => homeNotifications.setValue([]));
