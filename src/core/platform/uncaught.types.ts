type Report = (error: Error, severity: 'fatal' | 'non-fatal') => void;

/** Hands every error that nothing else catches to the report. */
export type Uncaught = (report: Report) => void;

/** Anything may be thrown; a report wants an error. */
export const asError = (thrown: unknown): Error => (thrown instanceof Error ? thrown : new Error(String(thrown)));
