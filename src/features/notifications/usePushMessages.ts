import { useEffect } from 'react';
import { getOS } from '../../core/getOS';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav, navigation, type Screens } from '../../core/Nav';
import { Permissions } from '../../core/native/Permissions';
import { useObserver } from '../../core/Observer';
import { push } from '../../core/platform/push';
import { sameMember } from '../../core/session';
import { waitAtMost } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { getHomeNotifications } from './homeNotifications';
import { initPushNotification } from './initPushNotification';
import { NotificationsBloc } from './NotificationsBloc';

const NOTIFICATIONS = '/notifications';

/** The list on the home is to be as new as the message, but nobody waits for it longer than this. */
const PATIENCE = 1_000;

const { hasTap } = NotificationsBloc.instance;

async function openNotifications(): Promise<void> {
  const isSameMember = sameMember();
  const { DynamicFeed } = await import('../feed');
  // A feed from before the message does not tell of it.
  DynamicFeed.forget('notificationsFeed');
  await waitAtMost(PATIENCE, getHomeNotifications());
  // A tap after a night brings the app back, which then signs the member out. It waits for the next sign-in.
  if (!isSameMember()) return hasTap.setValue(true);
  const top = navigation.getRootState()?.routes.at(-1)?.params as Screens['page'] | undefined;
  // Open already, it would go on showing the older ones.
  if (top?.name === NOTIFICATIONS) Nav.close(top.id);
  await Nav.push(NOTIFICATIONS);
}

const showNotifications = () => void openNotifications().catch((error) => LogUtils.log('push_message', error));

/** While the home is open, a push message leads to the notifications; so does one that was tapped before. */
export function usePushMessages(): void {
  const isTapped = useObserver(hasTap);
  useEffect(() => {
    if (!isTapped || !Variables.primaryUser) return;
    hasTap.setValue(false);
    showNotifications();
  }, [isTapped]);

  useEffect(() => {
    // A browser gets no messages. It is asked when the member sets the first reminder.
    if (getOS()) void Permissions.requestNotificationsPermission();
    initPushNotification().catch((error) => LogUtils.log('push', error));
    return push.listen(showNotifications);
  }, []);
}
