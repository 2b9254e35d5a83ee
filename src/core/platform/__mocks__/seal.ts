import type { Sealer } from '../seal';

const MARK = 'sealed ';

/** Tests have no key store. A text without the mark can't be opened, as if it had another phone's key. */
export const sealer: Sealer = {
  seal: async (text) => MARK + text,
  unseal: async (sealed) => (sealed.startsWith(MARK) ? sealed.slice(MARK.length) : null),
};
