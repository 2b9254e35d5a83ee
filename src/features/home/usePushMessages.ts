import { createElement, useEffect } from 'react';
import { getOS } from '../../core/getOS';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav, navigation, type Screens } from '../../core/Nav';
import { Permissions } from '../../core/native/Permissions';
import { push } from '../../core/platform/push';
import { DynamicFeed } from '../feed';
import { getHomeNotifications } from '../notifications';
import { MainBloc } from './MainBloc';
import { NotificationsPage, notificationsFeed } from './NotificationsPage';

const NOTIFICATIONS = '/notifications';

async function showNotifications(): Promise<void> {
  // The feed of before the message does not tell of it.
  DynamicFeed.forget(notificationsFeed());
  await getHomeNotifications();
  const top = navigation.getRootState()?.routes.at(-1)?.params as Screens['page'] | undefined;
  // Open already, it would go on showing the older ones.
  if (top?.name === NOTIFICATIONS) Nav.close(top.id);
  await Nav.push(NOTIFICATIONS, createElement(NotificationsPage));
}

/** While the home is open, a push message leads to the notifications; so does the one that started the app. */
export function usePushMessages(): void {
  useEffect(() => {
    let isOpen = true;
    const show = () => void showNotifications().catch((error) => LogUtils.log('push_message', error));

    // A browser gets no messages. It is asked when the member sets the first reminder.
    if (getOS()) void Permissions.requestNotificationsPermission();
    const registered = MainBloc.instance.initPushNotification();
    registered.then((cameByMessage) => cameByMessage && isOpen && show()).catch((error) => LogUtils.log('push', error));
    const stop = push.listen(show);
    return () => {
      isOpen = false;
      stop();
    };
  }, []);
}
