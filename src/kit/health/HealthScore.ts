export interface PastScore {
  /** A date with its time. */
  dateCalculated: string | null;
  healthScore: number | null;
}

export const NO_SCORE = 'Your health score is not known yet';

/** The parts of a member's health score that the kit shows. */
export interface HealthScore {
  /** Out of 100. */
  healthScore: number;
  /** How the score compares with others, in a sentence; may be empty. */
  benchmark: string;
  healthScoreHistory: readonly PastScore[] | null;
}
