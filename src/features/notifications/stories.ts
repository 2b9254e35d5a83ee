import { DateUtil } from '../../core/dates';
import { orNull } from '../../core/log/orNull';
import { parseJson } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';
import type { StorySource } from '../health-story';
import { AppNotification } from './AppNotification';
import { CommunicationBloc } from './CommunicationBloc';

/** The ids of notifications that the member does not want to see again. */
async function dismissedIds(): Promise<unknown[]> {
  const stored = await SecureData.getData('dismissedNotifications');
  const ids = stored && (await orNull('dismissed_notifications', () => parseJson(stored)));
  return Array.isArray(ids) ? ids : [];
}

/** What the scheme has told the member. */
export const notificationStories: StorySource = async ({ types }) => {
  const isAsked = types.includes('notifications') || types.includes('vivra');
  if (!isAsked) return [];
  const notifications = await CommunicationBloc.getNotifications();
  if (!notifications) throw new Error('No notifications');
  const dismissed = types.includes('vivra') ? [] : await dismissedIds();
  return notifications
    .filter(({ id }) => !dismissed.includes(id))
    .map(({ title, description, timestamp, imageUrl, imageIconUrl, action }) => {
      // A reminder of the phone's own has no time: it counts from now.
      const time = timestamp ?? Date.now();
      const item = { title: title ?? '', imageUrl: imageUrl ?? undefined, action: action ?? undefined };
      return {
        title: description,
        subtitle1: DateUtil.toHumanReadable(time),
        subtitle2: title,
        timestamp: time,
        images: [imageUrl],
        callback: () => AppNotification.onTap({ ...item, imageIconUrl: imageIconUrl ?? undefined }),
      };
    });
};
