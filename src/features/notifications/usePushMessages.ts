import { useEffect } from 'react';
import { getOS } from '../../core/getOS';
import { invalidate } from '../../core/invalidate';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { Nav, navigation, type Screens } from '../../core/Nav';
import { Permissions } from '../../core/native/Permissions';
import { useObserver } from '../../core/Observer';
import { push } from '../../core/platform/push';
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
  // The message tells of a change that somebody else has made.
  invalidate();
  await waitAtMost(PATIENCE, getHomeNotifications());
  // Only now: a tap after a night brings the app back, which then signs the member out. It waits for the next sign-in.
  hasTap.setValue(false);
  const top = navigation.getRootState()?.routes.at(-1)?.params as Screens['page'] | undefined;
  // Open already, it would go on showing the older ones.
  if (top?.name === NOTIFICATIONS) Nav.close(top.id);
  await Nav.push(NOTIFICATIONS);
}

/** While the home is open, a push message leads to the notifications; so does one that was tapped before. */
export function usePushMessages(): void {
  const isTapped = useObserver(hasTap);
  useEffect(() => {
    if (isTapped && Variables.primaryUser) void orNull('push_message', openNotifications);
  }, [isTapped]);

  useEffect(() => {
    // A browser gets no messages. It is asked when the member sets the first reminder.
    if (getOS()) void Permissions.requestNotificationsPermission();
    initPushNotification().catch((error) => LogUtils.log('push', error));
    return push.listen(() => hasTap.setValue(true));
  }, []);
}
