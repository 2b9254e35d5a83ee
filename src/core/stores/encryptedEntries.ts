import { LogUtils } from '../log/LogUtils';
import { cipher } from '../platform/encryption';
import { forMember } from '../session';
import { Queue } from './Queue';
import { storeArea } from './storeArea';

/** An entry of the encrypted store, locked while the current work runs. */
export interface EncryptedEntry {
  /** Null when there is none. Fails when it can't be read now. */
  read(): Promise<string | null>;
  /** Null removes the entry. */
  write(text: string | null): Promise<void>;
}

const area = storeArea('secure');
const queue = new Queue();

/** Values that couldn't be encrypted, as when the phone's key store fails. They stay in memory until the app ends. */
const unsealed = new Map<string, string>();

const entry = (key: string): EncryptedEntry => ({
  async read() {
    const waiting = unsealed.get(key);
    if (waiting !== undefined) return waiting;
    const sealed = await area.get(key);
    if (sealed === null) return null;
    const text = await cipher.decrypt(sealed);
    if (text === null) void LogUtils.log('get_data', `${key} was sealed with another phone's key`);
    return text;
  },
  async write(text) {
    unsealed.delete(key);
    if (text === null) return area.remove(key);
    const sealed = await cipher.encrypt(text).catch((error) => {
      unsealed.set(key, text);
      throw error;
    });
    await area.set(key, sealed);
  },
});

/** Locks an entry for one work at a time, so that two changes can't overwrite each other. */
export const withEntry = <T>(key: string, work: (entry: EncryptedEntry) => Promise<T>): Promise<T> =>
  forMember(() => queue.run(key, () => work(entry(key))));

/** Includes entries that are still being written. */
export const entryKeys = async (): Promise<string[]> => [
  ...new Set([...queue.busy, ...unsealed.keys(), ...(await area.keys())]),
];
