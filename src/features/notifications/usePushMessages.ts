import { useEffect } from 'react';
import { getOS } from '../../core/getOS';
import { invalidate } from '../../core/invalidate';
import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import { Nav, navigation, type Screens } from '../../core/Nav';
import { useObserver } from '../../core/Observer';
import { Permissions } from '../../core/Permissions';
import { push } from '../../core/platform/push';
import { forMember } from '../../core/session';
import { waitAtMost } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { getHomeNotifications } from './homeNotifications';
import { initPushNotification } from './initPushNotification';
import { NotificationsBloc } from './NotificationsBloc';

const NOTIFICATIONS = '/notifications';

/** How long the page waits for the latest notifications. */
const TIMEOUT = 1_000;

const { hasTap } = NotificationsBloc.instance;

async function openNotifications(): Promise<void> {
  // The message reports a change that was made elsewhere, so open pages reload.
  invalidate();
  await waitAtMost(TIMEOUT, getHomeNotifications());
  // Reset only now: if the session has timed out, the app first signs the member out, and the tap has to wait for the next
  // sign-in.
  hasTap.setValue(false);
  const top = navigation.getRootState()?.routes.at(-1)?.params as Screens['page'] | undefined;
  if (top?.name !== NOTIFICATIONS) await Nav.push(NOTIFICATIONS);
}

/** A message that arrives counts like a tapped one, once the member is done with her call or her text. */
async function openWhenIdle(): Promise<void> {
  await forMember(untilUserIdle);
  hasTap.setValue(true);
}

/** Opens the notifications for a push message that arrives while the home is open, or that was tapped before. */
export function usePushMessages(): void {
  const isTapped = useObserver(hasTap);
  useEffect(() => {
    if (isTapped && Variables.primaryUser) void nullOnError('push_message', openNotifications);
  }, [isTapped]);

  useEffect(() => {
    // A browser gets no push messages. It asks for the permission when the member sets the first reminder.
    if (getOS()) void Permissions.requestNotificationsPermission();
    initPushNotification().catch((error) => LogUtils.log('push', error));
    return push.listen(() => void openWhenIdle());
  }, []);
}
