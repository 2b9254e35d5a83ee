import {
  AndroidImportance,
  AndroidNotificationVisibility,
  addNotificationResponseReceivedListener,
  cancelAllScheduledNotificationsAsync,
  cancelScheduledNotificationAsync,
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  getAllScheduledNotificationsAsync,
  getExactAlarmPermissionsAsync,
  getLastNotificationResponse,
  getPresentedNotificationsAsync,
  type NotificationResponse,
  requestExactAlarmPermissionsAsync,
  type SchedulableNotificationTriggerInput,
  SchedulableTriggerInputTypes,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { isAndroid } from '../getOS';
import { loadOnce } from './loadOnce';

export interface Alarm {
  title: string | null;
  message: string | null;
  /** Milliseconds since 1970. */
  moment: number;
  /** From this moment on it rings every day at the same time. */
  daily?: boolean;
  /**
   * Rings by local time, as for medicine. Without it the alarm keeps its exact moment in any time zone, as for an
   * appointment.
   */
  isLocal?: boolean;
}

/** Notifications that the phone shows at a given time, even while the app is closed. */
export interface Alarms {
  /** The names of the alarms that haven't rung yet. */
  pending(): Promise<string[]>;
  /** Replaces an earlier alarm of the same name. */
  set(name: string, alarm: Alarm): Promise<void>;
  withdraw(name: string): Promise<void>;
  /** Cancels all alarms, and removes those on the screen. */
  clear(): Promise<void>;
  /** The names of the alarms that have rung and are still on the screen. */
  shown(): Promise<string[]>;
  dismiss(name: string): Promise<void>;
  /** Whether alarms ring on the minute. */
  isExact(): Promise<boolean>;
  /** Opens the phone's settings, where the member can allow exact alarms. */
  allowExact(): Promise<void>;
  /** Calls back with the name of each tapped alarm, including the one that started the app. */
  followTaps(tapped: (name: string) => void): void;
}

const CHANNEL = 'reminders';
/** The same name as in `firebase.json`: the phone uses this channel for messages of the back ends. */
const NEWS = 'news';

/** Android needs a channel before it can show notifications or ask for permission. The member sees these names. */
export const openChannels = loadOnce(async () => {
  if (!isAndroid) return;
  const lockscreenVisibility = AndroidNotificationVisibility.PRIVATE;
  const { HIGH, DEFAULT } = AndroidImportance;
  await setNotificationChannelAsync(CHANNEL, { name: 'Reminders', importance: HIGH, lockscreenVisibility });
  await setNotificationChannelAsync(NEWS, { name: 'News', importance: DEFAULT, lockscreenVisibility });
});

/**
 * In a new time zone iOS rings by the new local time. Android does so only for daily alarms; the others are corrected
 * when the app is next opened.
 */
function triggerOf({ moment, daily, isLocal }: Alarm): SchedulableNotificationTriggerInput {
  const at = new Date(moment);
  const time = { hour: at.getHours(), minute: at.getMinutes() };
  // Some Android makers delay every other kind of alarm to save the battery.
  const onTime = { channelId: CHANNEL, delivery: 'alarmClock' } as const;
  if (daily) return { type: SchedulableTriggerInputTypes.DAILY, ...time, ...onTime };
  if (isAndroid || !isLocal) return { type: SchedulableTriggerInputTypes.DATE, date: moment, ...onTime };
  const day = { year: at.getFullYear(), month: at.getMonth() + 1, day: at.getDate() };
  return { type: SchedulableTriggerInputTypes.CALENDAR, ...day, ...time };
}

export const alarms: Alarms = {
  pending: async () => (await getAllScheduledNotificationsAsync()).map(({ identifier }) => identifier),
  async set(name, alarm) {
    await openChannels();
    await scheduleNotificationAsync({
      identifier: name,
      content: { title: alarm.title, body: alarm.message, sound: true },
      trigger: triggerOf(alarm),
    });
  },
  withdraw: (name) => cancelScheduledNotificationAsync(name),
  async clear() {
    await cancelAllScheduledNotificationsAsync();
    await dismissAllNotificationsAsync();
  },
  shown: async () => (await getPresentedNotificationsAsync()).map(({ request }) => request.identifier),
  dismiss: (name) => dismissNotificationAsync(name),
  isExact: async () => (await getExactAlarmPermissionsAsync()).granted,
  allowExact: async () => void (await requestExactAlarmPermissionsAsync()),
  followTaps(tapped) {
    const tell = (response: NotificationResponse | null) =>
      response && tapped(response.notification.request.identifier);
    tell(getLastNotificationResponse());
    addNotificationResponseReceivedListener(tell);
  },
};
