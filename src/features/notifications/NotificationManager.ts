import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
import { AppNotification } from './AppNotification';
import { homeNotifications } from './homeNotifications';

/** The types of reminders, and the pages that they open. */
const routes = {
  medicationReminder: '/reminder-page',
  bookingReminder: '/bookings',
  supportAnswer: '/medical-aid-support',
} as const;

type NotificationType = keyof typeof routes;

/** A reminder that was created on this phone. */
interface KeloNotification {
  message: string;
  /** When it is due, or when it was missed. */
  timestamp: number;
  /** When it stops being true, if ever. */
  until?: number;
  type: NotificationType;
}

/** Reminders that were created on this phone. They are shown with the scheme's notifications, and only kept in memory. */
export const NotificationManager = {
  notificationsObserver: new Observer<readonly KeloNotification[]>([]),

  addNotification(reminder: KeloNotification, replaceType: boolean): void {
    if (replaceType) NotificationManager.clearNotificationByType(reminder.type);
    const { notificationsObserver } = NotificationManager;
    notificationsObserver.setValue([...notificationsObserver.latest, reminder]);
  },

  clearNotificationByType(type: NotificationType): void {
    const { notificationsObserver } = NotificationManager;
    notificationsObserver.setValue(notificationsObserver.latest.filter((reminder) => reminder.type !== type));
  },

  /** Only reminders that are due, and still true. */
  getNotifications: (): AppNotification[] =>
    NotificationManager.notificationsObserver.latest
      .filter(({ timestamp, until = Infinity }) => timestamp <= Date.now() && Date.now() < until)
      .map(
        ({ message, timestamp, type }) =>
          new AppNotification({ title: message, description: message, timestamp, action: routes[type] }),
      ),

  /** Reminders first, then the scheme's notifications. */
  getAllNotifications(): AppNotification[] {
    const { latest } = homeNotifications;
    return [...NotificationManager.getNotifications(), ...(typeof latest === 'string' ? [] : latest)];
  },
};

onMemberChange(() => NotificationManager.notificationsObserver.setValue([]));
