/** Hands every error that nothing else catches to the report. The app goes on. */
export type Uncaught = (report: (error: Error) => void) => void;

/** Anything may be thrown; a report wants an error. */
export const asError = (thrown: unknown): Error => (thrown instanceof Error ? thrown : new Error(String(thrown)));
