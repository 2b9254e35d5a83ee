import {
  AndroidImportance,
  cancelAllScheduledNotificationsAsync,
  cancelScheduledNotificationAsync,
  dismissAllNotificationsAsync,
  getAllScheduledNotificationsAsync,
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
}

/** Notifications that the phone raises by itself at a given moment, also while the app is closed. */
export interface Alarms {
  /** How many the phone keeps. */
  readonly room: number;
  /** The names of those that have not rung yet. */
  pending(): Promise<string[]>;
  /** An earlier one of the same name is replaced. */
  set(name: string, alarm: Alarm): Promise<void>;
  withdraw(name: string): Promise<void>;
  /** Withdraws all, and takes those from the screen that have rung. */
  clear(): Promise<void>;
}

const CHANNEL = 'reminders';

/** Android shows notifications, and asks whether it may, only once there is a channel for them. */
export const openChannel = remembered(async () => {
  if (isAndroid) await setNotificationChannelAsync(CHANNEL, { name: 'Reminders', importance: AndroidImportance.HIGH });
});

export const alarms: Alarms = {
  room: isAndroid ? 400 : 64,
  pending: async () => (await getAllScheduledNotificationsAsync()).map(({ identifier }) => identifier),
  async set(name, { title, message, moment }) {
    await openChannel();
    await scheduleNotificationAsync({
      identifier: name,
      content: { title, body: message, sound: true },
      trigger: { type: SchedulableTriggerInputTypes.DATE, date: moment, channelId: CHANNEL },
    });
  },
  withdraw: (name) => cancelScheduledNotificationAsync(name),
  async clear() {
    await cancelAllScheduledNotificationsAsync();
    await dismissAllNotificationsAsync();
  },
};
