import { AESEncryptionKey, AESKeySize, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import { getItemAsync, setItemAsync, WHEN_UNLOCKED_THIS_DEVICE_ONLY } from 'expo-secure-store';
import { debug } from '../log/debug';
import { loadOnce } from './loadOnce';

/** Encrypts texts, so that only this installation on this phone can read them. */
export interface Cipher {
  encrypt(text: string): Promise<string>;
  /**
   * Null when this phone's key can never open the text, as on a restored phone. Fails when the key isn't available now.
   */
  decrypt(sealed: string): Promise<string | null>;
}

const KEY = 'storeKey';

/** The phone's key store can't hold large texts, so it holds only the key. */
const deviceKey = loadOnce(async () => {
  const kept = await getItemAsync(KEY);
  if (kept) return AESEncryptionKey.import(kept, 'base64');
  const key = await AESEncryptionKey.generate(AESKeySize.AES256);
  const options = { keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY };
  // If a full phone can't store the key, it is used until the app ends.
  await setItemAsync(KEY, await key.encoded('base64'), options).catch((error) => debug('seal', error));
  return key;
});

export const cipher: Cipher = {
  async encrypt(text) {
    const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await deviceKey());
    return sealed.combined('base64');
  },

  async decrypt(sealed) {
    const key = await deviceKey();
    try {
      return new TextDecoder().decode(await aesDecryptAsync(AESSealedData.fromCombined(sealed), key));
    } catch {
      return null;
    }
  },
};
