import type { Cipher } from '../encryption';

const MARK = 'sealed ';

/** Tests have no key store. A text without the mark can't be opened, as if it had another phone's key. */
export const cipher: Cipher = {
  encrypt: async (text) => MARK + text,
  decrypt: async (sealed) => (sealed.startsWith(MARK) ? sealed.slice(MARK.length) : null),
};
