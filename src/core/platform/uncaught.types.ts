/** Reports every uncaught error. The app continues. */
export type Uncaught = (report: (error: Error) => void) => void;

/** Any value can be thrown, but a report needs an error. */
export const asError = (thrown: unknown): Error => (thrown instanceof Error ? thrown : new Error(String(thrown)));
