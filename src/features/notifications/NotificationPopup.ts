import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { parseJson, refuse } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { untilAtRest } from '../../kit/untilAtRest';
import type { AppNotification } from './AppNotification';

const SHOWN = 'shownNotifications';
const MOST = 50;
const URGENT = 3;

let hasShown = false;
onMemberChange(() => {
  hasShown = false;
});

async function openTimeline(): Promise<void> {
  await untilAtRest();
  void Nav.push('/notifications-story');
}

/** Those that were not considered before on this phone. From now on they are. */
async function takeNew(notifications: readonly AppNotification[]): Promise<AppNotification[]> {
  const stored = await SecureData.getData(SHOWN);
  const shown: unknown = stored === null ? [] : parseJson(stored, SHOWN);
  if (!Array.isArray(shown)) return refuse(SHOWN, 'list', shown);
  const fresh = notifications.filter(({ id }) => !shown.includes(id));
  if (fresh.length > 0) {
    await SecureData.saveData(SHOWN, JSON.stringify([...shown, ...fresh.map(({ id }) => id)].slice(-MOST)));
  }
  return fresh;
}

/** Opens the notifications by itself when the first new one cannot wait. */
export const NotificationPopup = {
  /** Looks once for each sign-in, also when there is nothing new. */
  async show(notifications: readonly AppNotification[]): Promise<void> {
    if (hasShown) return;
    hasShown = true;
    try {
      const [first] = await takeNew(notifications);
      // A reminder of the phone has no priority, and null would pass for a low number.
      if (typeof first?.priority === 'number' && first.priority <= URGENT) await openTimeline();
    } catch (error) {
      void LogUtils.log('new_notifications', error);
    }
  },
};
