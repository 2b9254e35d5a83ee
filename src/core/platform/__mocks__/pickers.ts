import type { Pickers } from '../pickers';

/** Nobody picks anything, unless a test says so. */
export const pickers: Pickers = { documents: async () => [], picture: async () => null };
