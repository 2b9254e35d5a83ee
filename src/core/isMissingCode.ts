/** In a browser a page's code is fetched on first use. Without a connection that fails. */
export const isMissingCode = (error: unknown): boolean => error instanceof Error && error.name === 'AsyncRequireError';
