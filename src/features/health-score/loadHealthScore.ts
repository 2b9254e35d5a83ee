import type { HealthScoreDetail } from '../../clients/health-score/HealthScoreDetail';
import { Ombrix } from '../../clients/health-score/Ombrix';
import { configuration } from '../../core/Variables';
import { Vivra } from '../wellness';

/** The signed-in member's latest health score; null in an edition that has none. */
export const loadHealthScore = async (): Promise<HealthScoreDetail | null> =>
  configuration().vivraEnabled ? Ombrix.getLatestScoreList(Vivra.isActive) : null;
