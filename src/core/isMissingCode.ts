/** In a browser the code of a page comes with its first use: without a line it does not. */
export const isMissingCode = (error: unknown): boolean => error instanceof Error && error.name === 'AsyncRequireError';
