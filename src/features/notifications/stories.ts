import { DateUtil } from '../../core/dates';
import { type StorySource, storedIds } from '../health-story';
import { AppNotification } from './AppNotification';
import { getHomeNotifications, homeNotifications } from './homeNotifications';
import { NotificationManager } from './NotificationManager';

/** What the phone reminds of, and what the scheme has told the member. */
export const notificationStories: StorySource = async ({ types }) => {
  const isAsked = types.includes('notifications') || types.includes('vivra');
  if (!isAsked) return [];
  await getHomeNotifications();
  const all = NotificationManager.getAllNotifications();
  // The phone's own reminders are there without a connection too.
  if (homeNotifications.latest === 'failed' && all.length === 0) throw new Error('No notifications');
  const dismissed = types.includes('vivra') ? [] : await storedIds('dismissedNotifications');
  return all
    .filter(({ id }) => !dismissed.includes(id))
    .map(({ title, description, timestamp, imageUrl, action }) => {
      // A reminder of the phone's own has no time: it counts from now.
      const time = timestamp ?? Date.now();
      const news = description ?? title;
      return {
        title: news,
        subtitle1: DateUtil.toHumanReadable(time),
        subtitle2: title === news ? null : title,
        timestamp: time,
        images: [imageUrl],
        callback: action ? () => AppNotification.onTap({ title: title ?? '', action }) : undefined,
      };
    });
};
