import { LogUtils } from '../log/LogUtils';
import { parseJson, refuse } from '../records';
import { forMember } from '../session';
import { Queue } from './Queue';
import { storeArea } from './storeArea';

/** Which entries to remove: one, all but some, or all. */
export interface Clearing {
  key?: string;
  notTheseKeys?: readonly string[];
}

const area = storeArea('plain');
const queue = new Queue();

/** One after another, so that a value can be read right after a save that wasn't awaited. */
const inTurn = <T>(work: () => Promise<T>): Promise<T> => forMember(() => queue.run('plain', work));

type Value = string | number;

const isValue = (value: unknown): value is Value => typeof value === 'string' || Number.isSafeInteger(value);

/** A value that can't be read is reported and counts as absent. */
function readValue(key: string, stored: string): Value | null {
  try {
    const value = parseJson(stored, key);
    return isValue(value) ? value : refuse(key, 'text or whole number', value);
  } catch (error) {
    void LogUtils.log('temp_data', error);
    return null;
  }
}

/** The plain store, for flags, times and short texts that need no encryption. Strings and integers keep their type. */
export const TempData = {
  get: (key: string): Promise<Value | null> =>
    inTurn(async () => {
      const stored = await area.get(key);
      return stored === null ? null : readValue(key, stored);
    }),

  /** Ignores a value of any other type. */
  save: (key: string, value: unknown): Promise<void> =>
    inTurn(async () => {
      if (isValue(value)) await area.set(key, JSON.stringify(value));
    }),

  /** Removes one entry, or all except those to keep. */
  clear: ({ key, notTheseKeys = [] }: Clearing = {}): Promise<void> =>
    inTurn(async () => {
      const gone = key === undefined ? (await area.keys()).filter((each) => !notTheseKeys.includes(each)) : [key];
      // If one removal fails, the others must still run.
      await Promise.all(gone.map(area.remove));
    }),
};
