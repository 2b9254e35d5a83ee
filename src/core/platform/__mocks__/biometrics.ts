import type { Biometrics } from '../biometrics';

export const biometrics: Biometrics = {
  hasHardware: async () => false,
  enrolledKinds: async () => [],
  authenticate: async () => false,
};
