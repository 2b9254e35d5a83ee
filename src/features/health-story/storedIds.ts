import { nullOnError } from '../../core/log/nullOnError';
import { parseJson } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';

/** The ids of items that the member doesn't want to see again. */
export async function storedIds(key: 'dismissedNotifications' | 'completedQuestionnaires'): Promise<unknown[]> {
  const stored = await SecureData.getData(key);
  const ids = stored && (await nullOnError(key, () => parseJson(stored)));
  return Array.isArray(ids) ? ids : [];
}
