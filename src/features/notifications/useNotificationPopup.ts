import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useObserver } from '../../core/Observer';
import { homeNotifications } from './homeNotifications';
import { NotificationManager } from './NotificationManager';
import { NotificationPopup } from './NotificationPopup';

const PAUSE = 3_000;

/**
 * Opens urgent notifications after a short delay. If the member has gone on to another page, this waits until she is back.
 */
export function useNotificationPopup(): void {
  const fetched = useObserver(homeNotifications);
  const reminders = useObserver(NotificationManager.notificationsObserver);
  // biome-ignore lint/correctness/useExhaustiveDependencies: has to run again for each new list
  const lookSoon = useCallback(() => {
    const all = NotificationManager.getAllNotifications();
    if (all.length === 0) return;
    const timer = setTimeout(() => void NotificationPopup.show(all), PAUSE);
    return () => clearTimeout(timer);
  }, [fetched, reminders]);
  useFocusEffect(lookSoon);
}
