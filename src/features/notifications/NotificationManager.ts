import { ModuleManagement } from '../../core/ModuleManagement';
import { Observer } from '../../core/Observer';
import { reminders } from '../../core/reminders';
import { onMemberChange } from '../../core/session';
import { AppNotification } from './AppNotification';
import { homeNotifications } from './homeNotifications';

/** What a reminder is about, and the page that it leads to. */
const routes = { medicationReminder: '/reminder-page', bookingReminder: '/bookings' } as const;

type NotificationType = keyof typeof routes;

/** A reminder of this phone. */
interface KeloNotification {
  message: string;
  title?: string | null;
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

  /** Has the phone show a reminder at its time, if the member allows it. */
  async pushSchedule({ timestamp, message, title = null, type }: KeloNotification): Promise<void> {
    const reminder = { title, message, moment: timestamp };
    await reminders.plan(`${routes[type]} ${timestamp} ${message}`, async () => [reminder]);
  },

  getNumberOfNotifications: (): number => countOf('medicationReminder'),

  getNotifications: (): AppNotification[] =>
    NotificationManager.notificationsObserver.latest.map(
      ({ message, type }) => new AppNotification({ title: message, description: message, action: routes[type] }),
    ),

  /** The reminders, then what the scheme has told. */
  getAllNotifications(): AppNotification[] {
    const { latest } = homeNotifications;
    return [...NotificationManager.getNotifications(), ...(typeof latest === 'string' ? [] : latest)];
  },
};

onMemberChange(() => NotificationManager.notificationsObserver.setValue([]));
