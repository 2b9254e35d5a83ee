import type { Health } from './health';

/** Browsers have no health data. */
export const health: Health | null = null;
