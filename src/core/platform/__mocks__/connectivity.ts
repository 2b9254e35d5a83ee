import type { Connectivity } from '../connectivity';

export const connectivity: Connectivity = { isOffline: async () => false, listen: () => () => {} };
