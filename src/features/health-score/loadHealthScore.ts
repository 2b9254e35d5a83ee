import type { HealthScoreDetail } from '../../clients/health-score/HealthScoreDetail';
import { Ombrix } from '../../clients/health-score/Ombrix';
import { getOS } from '../../core/getOS';
import { CallFailure } from '../../core/http/http';
import { configuration } from '../../core/Variables';
import { type Loaded, useLoaded } from '../../kit/Load';
import { useRetryOnReturn } from '../../kit/loading/useRetryOnReturn';
import { getVivraConsent } from '../wellness';

/**
 * The detail is null in editions that hide health scores, and for a member who has refused the wellness programme or has
 * left it: the partner learns nothing of her, not even her identity number.
 */
export async function loadHealthScore(
  _?: undefined,
  signal?: AbortSignal,
): Promise<{ detail: HealthScoreDetail | null }> {
  const { vivraEnabled, hideAllDorvOmbrix } = configuration();
  const consent = vivraEnabled && !hideAllDorvOmbrix ? await getVivraConsent() : 'refused';
  // She may have refused while her earlier answer was on its way.
  if (signal?.aborted) throw new CallFailure('cancelled');
  return { detail: consent === 'refused' ? null : await Ombrix.getLatestScoreList(consent === 'given') };
}

/** The health score for a page; "none" for a member who has no part in it. */
export function useHealthScore(): Loaded<HealthScoreDetail> | 'none' {
  const [loaded, tryAgain] = useLoaded(loadHealthScore);
  const isMissing = typeof loaded === 'string';
  useRetryOnReturn(isMissing && loaded !== 'loading' ? tryAgain : null);
  return isMissing ? loaded : (loaded.detail ?? 'none');
}

/** Sends the health data of a linked phone to the partner, under the same condition. Only iPhones have such data. */
export async function sendHealthData(): Promise<void> {
  if (!configuration().vivraEnabled || getOS() !== 'ios' || (await getVivraConsent()) === 'refused') return;
  await (await import('../../clients/health-score/healthKit')).syncHealthKitData();
}
