import type { EventName } from '../log/EventName';
import { LogUtils } from '../log/LogUtils';
import { isKeyMap, type KeyMap, parseJson, refuse } from '../records';
import { uuid } from '../utils';
import { entryKeys, withEntry } from './encryptedEntries';
import type { Clearing } from './TempData';

const USERS = 'users';

/** Stays when everything else is cleared. */
const alwaysKept = ['neverAskBioAUth', 'lastSeenAt', 'lastLoginAt', 'healthkitDialogueShown', 'config'];

/** Items by key, in the order in which they were added. */
export type Collection = Map<string, KeyMap>;

/** Collections are stored as pairs, because an object would move numeric keys to the front. */
export function readCollection(name: string, stored: string | null): Collection {
  const pairs = stored === null ? [] : parseJson(stored, name);
  if (!Array.isArray(pairs)) return refuse(name, 'list of pairs', pairs);
  return new Map(
    pairs.map((pair) => {
      const [key, item] = Array.isArray(pair) ? pair : [];
      return typeof key === 'string' && isKeyMap(item) ? [key, item] : refuse(name, 'key and item', pair);
    }),
  );
}

const getCollection = (name: string): Promise<Collection> =>
  withEntry(name, async (entry) => readCollection(name, await entry.read()));

/** Reports a failure under the operation's name and returns the given value instead. */
async function reporting<T>(event: EventName, work: Promise<T>, otherwise: T): Promise<T> {
  try {
    return await work;
  } catch (error) {
    void LogUtils.log(event, error);
    return otherwise;
  }
}

/** Returns whether the phone kept the change. */
function changeCollection(event: EventName, name: string, change: (items: Collection) => unknown): Promise<boolean> {
  const work = withEntry(name, async (entry) => {
    const items = readCollection(name, await entry.read());
    change(items);
    await entry.write(JSON.stringify([...items]));
    return true;
  });
  return reporting(event, work, false);
}

/** The encrypted store, for texts and for collections of items under one key. */
export const SecureData = {
  getData: (key: string): Promise<string | null> =>
    reporting(
      'get_data',
      withEntry(key, (entry) => entry.read()),
      null,
    ),

  /** Null removes the entry. The only operation here that can fail. */
  saveData: (key: string, value: string | null): Promise<void> => withEntry(key, (entry) => entry.write(value)),

  /** Removes one entry, or all except those to keep. Returns whether that worked. */
  clearData({ key, notTheseKeys = [] }: Clearing = {}): Promise<boolean> {
    const kept = [...alwaysKept, ...notTheseKeys];
    const clear = async () => {
      const gone = key === undefined ? (await entryKeys()).filter((each) => !kept.includes(each)) : [key];
      await Promise.all(gone.map((each) => SecureData.saveData(each, null)));
      return true;
    };
    return reporting('clear_data', clear(), false);
  },

  getCollectionList: (name: string): Promise<KeyMap[]> =>
    reporting(
      'get_collection_list',
      getCollection(name).then((items) => [...items.values()]),
      [],
    ),

  /** Replaces the item with this key, or adds it at the end. A collection that can't be read stays unchanged. */
  saveCollectionItem: (name: string, item: KeyMap, { key = uuid() }: { key?: string } = {}): Promise<boolean> =>
    changeCollection('save_collection_item', name, (items) => items.set(key, item)),

  removeCollectionItem: (name: string, key: string): Promise<boolean> =>
    changeCollection('remove_collection_item', name, (items) => items.delete(key)),

  clearCollection: (): Promise<boolean> => SecureData.clearData({ key: USERS }),
};
