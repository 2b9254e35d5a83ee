import { inDatabase, onLoss } from './database.web';
import type { Cipher } from './encryption';
import { latin1, latin1Bytes } from './latin1';
import { loadOnce } from './loadOnce';

const KEY = 'storeKey';
const NONCE_LENGTH = 12;

const keptKey = (): Promise<CryptoKey | undefined> => inDatabase('keys', 'readonly', (keys) => keys.get(KEY));

/** A key that scripts can use but not read. */
const deviceKey = loadOnce(async (forget) => {
  onLoss(forget);
  const kept = await keptKey();
  if (kept) return kept;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  try {
    await inDatabase('keys', 'readwrite', (keys) => keys.add(made, KEY));
    return made;
  } catch {
    // Another tab may have stored a key first: both must use that one. If the key can't be stored, it is used until the
    // page closes.
    return (await keptKey()) ?? made;
  }
});

export const cipher: Cipher = {
  async encrypt(text) {
    const iv = crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));
    const body = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await deviceKey(),
      new TextEncoder().encode(text),
    );
    return latin1(iv) + latin1(new Uint8Array(body));
  },

  async decrypt(sealed) {
    const key = await deviceKey();
    const bytes = latin1Bytes(sealed);
    const [iv, body] = [bytes.subarray(0, NONCE_LENGTH), bytes.subarray(NONCE_LENGTH)];
    try {
      return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, body));
    } catch {
      return null;
    }
  },
};
