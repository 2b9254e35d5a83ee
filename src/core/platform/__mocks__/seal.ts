import type { Sealer } from '../seal';

const MARK = 'sealed ';

/** Tests have no key store; what was not sealed here cannot be opened, as with another phone's key. */
export const sealer: Sealer = {
  seal: async (text) => MARK + text,
  unseal: async (sealed) => (sealed.startsWith(MARK) ? sealed.slice(MARK.length) : null),
};
