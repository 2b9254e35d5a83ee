import type { Summary } from '../../../clients/health-record/summary/Summary';

export interface SectionProps {
  summary: Summary;
  /** Reloads the summary after something may have changed it. */
  reload: () => void;
}
