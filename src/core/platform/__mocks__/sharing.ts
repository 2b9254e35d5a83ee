import type { Sharing } from '../sharing';

export const sharing: Sharing = { text: async () => {}, file: async () => {} };
