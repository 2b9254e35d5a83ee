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
import { remembered } from './remembered';

export interface Alarm {
  title: string | null;
  message: string | null;
  /** Milliseconds since 1970. */
  moment: number;
  /** From then on it rings each day at that time. */
  daily?: boolean;
  /** It goes by the clock on the wall, as medicine does. An appointment keeps to its moment, wherever the member is. */
  isLocal?: boolean;
}

/** Notifications that the phone raises by itself at a given moment, also while the app is closed. */
export interface Alarms {
  /** The names of those that have not rung yet. */
  pending(): Promise<string[]>;
  /** An earlier one of the same name is replaced. */
  set(name: string, alarm: Alarm): Promise<void>;
  withdraw(name: string): Promise<void>;
  /** Withdraws all, and takes those from the screen that have rung. */
  clear(): Promise<void>;
  /** The names of those that have rung and still stand on the screen. */
  shown(): Promise<string[]>;
  dismiss(name: string): Promise<void>;
  /** Whether they ring on the minute. */
  isExact(): Promise<boolean>;
  /** Opens the phone's settings, where the member can allow that. */
  allowExact(): Promise<void>;
  /** Tells the name of each one that is tapped, also of the one that started the app. */
  followTaps(tapped: (name: string) => void): void;
}

const CHANNEL = 'reminders';
/** As `firebase.json` names it: there the phone puts what the back ends send. */
const NEWS = 'news';

/** Android shows notifications, and asks whether it may, only once there is a channel for them. The member sees the names. */
export const openChannels = remembered(async () => {
  if (!isAndroid) return;
  const lockscreenVisibility = AndroidNotificationVisibility.PRIVATE;
  const { HIGH, DEFAULT } = AndroidImportance;
  await setNotificationChannelAsync(CHANNEL, { name: 'Reminders', importance: HIGH, lockscreenVisibility });
  await setNotificationChannelAsync(NEWS, { name: 'News', importance: DEFAULT, lockscreenVisibility });
});

/** After a journey an iPhone goes by its new clock. Android does so for what rings daily, and else once the app is opened. */
function triggerOf({ moment, daily, isLocal }: Alarm): SchedulableNotificationTriggerInput {
  const at = new Date(moment);
  const time = { hour: at.getHours(), minute: at.getMinutes() };
  // The phone's makers hold back everything else to save its battery.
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
