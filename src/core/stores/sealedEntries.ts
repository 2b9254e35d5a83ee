import { LogUtils } from '../log/LogUtils';
import { sealer } from '../platform/seal';
import { forMember } from '../session';
import { Queue } from './Queue';
import { storeArea } from './storeArea';

/** One entry of the encrypted store, while nobody else can touch it. */
export interface SealedEntry {
  /** Null when there is none. Fails when it cannot be read now. */
  read(): Promise<string | null>;
  /** Null removes the entry. */
  write(text: string | null): Promise<void>;
}

const area = storeArea('secure');
const queue = new Queue();

/** What could not be sealed, as when the phone's key store fails: it counts for this run. */
const unsealed = new Map<string, string>();

const entry = (key: string): SealedEntry => ({
  async read() {
    const waiting = unsealed.get(key);
    if (waiting !== undefined) return waiting;
    const sealed = await area.get(key);
    if (sealed === null) return null;
    const text = await sealer.unseal(sealed);
    if (text === null) void LogUtils.log('get_data', `${key} was sealed with another phone's key`);
    return text;
  },
  async write(text) {
    unsealed.delete(key);
    if (text === null) return area.remove(key);
    const sealed = await sealer.seal(text).catch((error) => {
      unsealed.set(key, text);
      throw error;
    });
    await area.set(key, sealed);
  },
});

/** Gives an entry to one work at a time, so that what is read, changed and written back loses no other change. */
export const withEntry = <T>(key: string, work: (entry: SealedEntry) => Promise<T>): Promise<T> =>
  forMember(() => queue.run(key, () => work(entry(key))));

/** The keys of all entries, those included that are still being written. */
export const entryKeys = async (): Promise<string[]> => [
  ...new Set([...queue.busy, ...unsealed.keys(), ...(await area.keys())]),
];
