import type { Health } from './health';

/** A browser knows nothing of anybody's health. */
export const health: Health | null = null;
