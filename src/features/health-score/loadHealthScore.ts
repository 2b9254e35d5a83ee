import type { HealthScoreDetail } from '../../clients/health-score/HealthScoreDetail';
import { Ombrix } from '../../clients/health-score/Ombrix';
import { getOS } from '../../core/getOS';
import { configuration } from '../../core/Variables';
import { getVivraConsent } from '../wellness';

/**
 * Null in editions without health scores, and for a member who has refused the wellness programme or has left it: the
 * partner learns nothing of her, not even her identity number.
 */
export async function loadHealthScore(): Promise<HealthScoreDetail | null> {
  const consent = configuration().vivraEnabled ? await getVivraConsent() : 'refused';
  return consent === 'refused' ? null : Ombrix.getLatestScoreList(consent === 'given');
}

/** Sends the health data of a linked phone to the partner, under the same condition. Only iPhones have such data. */
export async function sendHealthData(): Promise<void> {
  if (!configuration().vivraEnabled || getOS() !== 'ios' || (await getVivraConsent()) === 'refused') return;
  await (await import('../../clients/health-score/healthKit')).syncHealthKitData();
}
