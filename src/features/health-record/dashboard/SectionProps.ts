import type { Summary } from '../../../clients/health-record/summary/Summary';

/** What each part of the dashboard is given. */
export interface SectionProps {
  summary: Summary;
  /** Reads the summary anew, after something may have changed it. */
  reload: () => void;
}
