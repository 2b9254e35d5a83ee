import type { Cloud } from './cloud';

/** Nothing is sent from a browser. */
export const cloud: Cloud = {
  begin: () => {},
  logEvent: () => {},
  recordError: () => {},
};
