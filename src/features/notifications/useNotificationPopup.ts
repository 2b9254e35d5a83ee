import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useObserver } from '../../core/Observer';
import { homeNotifications } from './homeNotifications';
import { NotificationManager } from './NotificationManager';
import { NotificationPopup } from './NotificationPopup';

const PAUSE = 3_000;

/**
 * Gives the member a moment to look around before something urgent opens by itself. Whoever has gone on to another page
 * is left alone until she is back.
 */
export function useNotificationPopup(): void {
  const fetched = useObserver(homeNotifications);
  const reminders = useObserver(NotificationManager.notificationsObserver);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new list is looked at, whoever brought it
  const lookSoon = useCallback(() => {
    const all = NotificationManager.getAllNotifications();
    if (all.length === 0) return;
    const timer = setTimeout(() => void NotificationPopup.show(all), PAUSE);
    return () => clearTimeout(timer);
  }, [fetched, reminders]);
  useFocusEffect(lookSoon);
}
