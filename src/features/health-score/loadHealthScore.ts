import type { HealthScoreDetail } from '../../clients/health-score/HealthScoreDetail';
import { Ombrix } from '../../clients/health-score/Ombrix';
import { CallFailure } from '../../core/http/http';
import { configuration } from '../../core/Variables';
import { type Loaded, useLoaded } from '../../kit/Load';
import { useRetryOnReturn } from '../../kit/loading/useRetryOnReturn';
import { getVivraConsent } from '../wellness';

/**
 * The detail is null in editions that hide health scores, and for a member who has not joined the wellness programme: the
 * partner learns nothing of her, not even her identity number.
 */
export async function loadHealthScore(
  _?: undefined,
  signal?: AbortSignal,
): Promise<{ detail: HealthScoreDetail | null }> {
  const { vivraEnabled, hideAllDorvOmbrix } = configuration();
  const hasJoined = vivraEnabled && !hideAllDorvOmbrix && (await getVivraConsent()) === 'given';
  // She may have refused while her earlier answer was on its way.
  if (signal?.aborted) throw new CallFailure('cancelled');
  return { detail: hasJoined ? await Ombrix.getLatestScoreList() : null };
}

/** The health score for a page; "none" for a member who has no part in it. */
export function useHealthScore(): Loaded<HealthScoreDetail> | 'none' {
  const [loaded, tryAgain] = useLoaded(loadHealthScore);
  const isMissing = typeof loaded === 'string';
  useRetryOnReturn(isMissing && loaded !== 'loading' ? tryAgain : null);
  return isMissing ? loaded : (loaded.detail ?? 'none');
}
