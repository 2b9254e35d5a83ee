import type { Push } from './push';

/** Nothing is pushed to a browser. */
export const push: Push = {
  hasGoogleServices: async () => false,
  token: async () => null,
  deleteToken: async () => {},
  hasStartedApp: async () => false,
  listen: () => () => {},
  followTaps: () => {},
};
