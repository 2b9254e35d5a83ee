import type { Push } from './push';

/** Browsers get no push messages. */
export const push: Push = {
  hasGoogleServices: async () => false,
  token: async () => null,
  deleteToken: async () => {},
  hasStartedApp: async () => false,
  listen: () => () => {},
  followTaps: () => {},
};
