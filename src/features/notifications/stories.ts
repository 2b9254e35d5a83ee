import { DateUtil } from '../../core/dates';
import { CallFailure } from '../../core/http/http';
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
  const { latest } = homeNotifications;
  if (typeof latest === 'string' && latest !== 'loading' && all.length === 0) {
    throw latest === 'failed' ? new Error('No notifications') : new CallFailure(latest);
  }
  const dismissed = types.includes('vivra') ? [] : await storedIds('dismissedNotifications');
  return all
    .filter(({ id }) => !dismissed.includes(id))
    .map(({ id, title, description, timestamp, imageUrl, action }) => {
      // A reminder of the phone's own has no time: it counts from now.
      const time = timestamp ?? Date.now();
      // The same headline as on the home, so that it is found again.
      const headline = title || description;
      return {
        title: headline,
        text: description === headline ? null : description,
        subtitle1: DateUtil.toHumanReadable(time),
        timestamp: time,
        images: [imageUrl],
        callback: action
          ? async (bloc) => {
              await AppNotification.onTap({ title: title ?? '', action });
              // What this phone reminds of may be done by now.
              if (id === null) await bloc.renew();
            }
          : undefined,
      };
    });
};
