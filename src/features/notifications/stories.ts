import { DateUtil } from '../../core/dates';
import { CallFailure } from '../../core/http/http';
import { invalidate } from '../../core/invalidate';
import { type StorySource, storedIds } from '../health-story';
import { AppNotification } from './AppNotification';
import { getHomeNotifications, homeNotifications } from './homeNotifications';
import { NotificationManager } from './NotificationManager';

/** The reminders of this phone and the notifications of the scheme. */
export const notificationStories: StorySource = async ({ types }) => {
  const isAsked = types.includes('notifications') || types.includes('vivra');
  if (!isAsked) return [];
  await getHomeNotifications();
  const all = NotificationManager.getAllNotifications();
  // Reminders of this phone are shown without a connection too.
  const { latest } = homeNotifications;
  if (typeof latest === 'string' && latest !== 'loading' && all.length === 0) {
    throw latest === 'failed' ? new Error('No notifications') : new CallFailure(latest);
  }
  const dismissed = types.includes('vivra') ? [] : await storedIds('dismissedNotifications');
  return all
    .filter(({ id }) => !dismissed.includes(id))
    .map(({ id, title, description, timestamp, imageUrl, action }) => {
      // The same headline as on the home, so that the member recognises it.
      const headline = title || description;
      return {
        title: headline,
        text: description === headline ? null : description,
        subtitle1: timestamp === null ? null : DateUtil.toHumanReadable(timestamp),
        timestamp: timestamp ?? 0,
        images: [imageUrl],
        callback: action
          ? async () => {
              await AppNotification.onTap({ title: title ?? '', action });
              // A reminder of this phone may be done after the tap.
              if (id === null) invalidate();
            }
          : undefined,
      };
    });
};
