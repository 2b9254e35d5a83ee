import { ModuleManagement } from '../../core/ModuleManagement';
import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';
import { AppNotification } from './AppNotification';
import { homeNotifications } from './homeNotifications';

/** What a reminder is about, and the page that it leads to. */
const routes = { medicationReminder: '/reminder-page', bookingReminder: '/bookings' } as const;

type NotificationType = keyof typeof routes;

/** A reminder of this phone. */
interface KeloNotification {
  message: string;
  /** When it is due, or when it was missed. */
  timestamp: number;
  type: NotificationType;
}

const countOf = (type: NotificationType): number =>
  NotificationManager.notificationsObserver.latest.filter((reminder) => reminder.type === type).length;

/** The phone's own reminders, which stand beside the scheme's notifications while the app runs. */
export const NotificationManager = {
  notificationsObserver: new Observer<readonly KeloNotification[]>([]),

  addNotification(reminder: KeloNotification, replaceType: boolean): void {
    if (replaceType) NotificationManager.clearNotificationByType(reminder.type);
    const { notificationsObserver } = NotificationManager;
    notificationsObserver.setValue([...notificationsObserver.latest, reminder]);
    ModuleManagement.updateBadge(routes[reminder.type], true);
  },

  clearNotificationByType(type: NotificationType): void {
    const { notificationsObserver } = NotificationManager;
    notificationsObserver.setValue(notificationsObserver.latest.filter((reminder) => reminder.type !== type));
  },

  /** Has the list looked at again: time has passed, and another reminder may be due. */
  notify(): void {
    const { notificationsObserver } = NotificationManager;
    notificationsObserver.setValue(notificationsObserver.latest);
  },

  getNumberOfNotifications: (): number => countOf('medicationReminder'),

  /** Those that are due. */
  getNotifications: (): AppNotification[] =>
    NotificationManager.notificationsObserver.latest
      .filter(({ timestamp }) => timestamp <= Date.now())
      .map(({ message, type }) => new AppNotification({ title: message, description: message, action: routes[type] })),

  /** The reminders, then what the scheme has told. */
  getAllNotifications(): AppNotification[] {
    const { latest } = homeNotifications;
    return [...NotificationManager.getNotifications(), ...(typeof latest === 'string' ? [] : latest)];
  },
};

onMemberChange(() => NotificationManager.notificationsObserver.setValue([]));
