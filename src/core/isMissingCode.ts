/** In a browser the code of a page comes with its first use: without a connection it does not come. */
export const isMissingCode = (error: unknown): boolean => error instanceof Error && error.name === 'AsyncRequireError';
