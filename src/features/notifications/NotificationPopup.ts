import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { parseJson, refuse } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { untilUserIdle } from '../../kit/untilUserIdle';
import type { AppNotification } from './AppNotification';

const SHOWN = 'shownNotifications';
const MAX_STORED = 50;
const URGENT_PRIORITY = 3;

let hasShown = false;
onMemberChange(() => {
  hasShown = false;
});

async function openTimeline(): Promise<void> {
  await untilUserIdle();
  void Nav.push('/notifications-story');
}

/** Returns the notifications that are new on this phone. Their ids are stored, so that they are not new again. */
async function takeNew(notifications: readonly AppNotification[]): Promise<AppNotification[]> {
  const stored = await SecureData.getData(SHOWN);
  const shown: unknown = stored === null ? [] : parseJson(stored, SHOWN);
  if (!Array.isArray(shown)) return refuse(SHOWN, 'list', shown);
  const fresh = notifications.filter(({ id }) => !shown.includes(id));
  if (fresh.length > 0) {
    await SecureData.saveData(SHOWN, JSON.stringify([...shown, ...fresh.map(({ id }) => id)].slice(-MAX_STORED)));
  }
  return fresh;
}

/** Opens the notifications automatically if the first new one is urgent. */
export const NotificationPopup = {
  /** Runs once per sign-in, even if there is nothing new. */
  async show(notifications: readonly AppNotification[]): Promise<void> {
    if (hasShown) return;
    hasShown = true;
    try {
      const [first] = await takeNew(notifications);
      // Reminders of this phone have no priority, and null would count as a low number.
      if (typeof first?.priority === 'number' && first.priority <= URGENT_PRIORITY) await openTimeline();
    } catch (error) {
      void LogUtils.log('new_notifications', error);
    }
  },
};
