/** One earlier score. */
export interface PastScore {
  /** A date with its time. */
  dateCalculated: string | null;
  healthScore: number | null;
}

export const NO_SCORE = 'Your health score is not known yet';

/** What the kit draws of a member's health score. */
export interface HealthScore {
  /** Of 100. */
  healthScore: number;
  /** How the score compares with others, in a sentence; may be empty. */
  benchmark: string;
  healthScoreHistory: readonly PastScore[] | null;
}
