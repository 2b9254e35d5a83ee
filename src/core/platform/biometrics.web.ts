import type { Biometrics } from './biometrics';

/** A browser leaves the check to its passwords. */
export const biometrics: Biometrics = {
  hasHardware: async () => false,
  enrolledKinds: async () => [],
  authenticate: async () => false,
};
