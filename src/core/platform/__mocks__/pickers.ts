import type { Pickers } from '../pickers';

/** Picks nothing, unless a test says otherwise. */
export const pickers: Pickers = { documents: async () => [], picture: async () => null };
