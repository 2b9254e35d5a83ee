import type { HealthScoreDetail } from '../../clients/health-score/HealthScoreDetail';
import { Ombrix } from '../../clients/health-score/Ombrix';
import { configuration } from '../../core/Variables';
import { Vivra } from '../wellness';

/** Null in editions without health scores. */
export const loadHealthScore = async (): Promise<HealthScoreDetail | null> =>
  configuration().vivraEnabled ? Ombrix.getLatestScoreList(Vivra.isActive) : null;
