import type { EventName } from '../log/EventName';
import { nullOnError } from '../log/nullOnError';
import { isKeyMap, type KeyMap, parseJson, refuse } from '../records';
import { uuid } from '../utils';
import { entryKeys, withEntry } from './encryptedEntries';
import type { Clearing } from './TempData';

const USERS = 'users';

/** Stays when everything else is cleared. */
const alwaysKept = ['neverAskBioAUth', 'lastSeenAt', 'lastLoginAt', 'healthkitDialogueShown', 'config'];

/** Items by key, in the order in which they were added. */
type Collection = Map<string, KeyMap>;

/** Collections are stored as pairs, because an object would move numeric keys to the front. */
function readCollection(name: string, stored: string | null): Collection {
  const pairs = stored === null ? [] : parseJson(stored, name);
  if (!Array.isArray(pairs)) return refuse(name, 'list of pairs', pairs);
  return new Map(
    pairs.map((pair) => {
      const [key, item] = Array.isArray(pair) ? pair : [];
      return typeof key === 'string' && isKeyMap(item) ? [key, item] : refuse(name, 'key and item', pair);
    }),
  );
}

export const getCollection = (name: string): Promise<Collection> =>
  withEntry(name, async (entry) => readCollection(name, await entry.read()));

/** Whether a change worked. A failure is reported under the event's name. */
const hasWorked = async (event: EventName, change: () => Promise<unknown>): Promise<boolean> =>
  (await nullOnError(event, () => change().then(() => true))) ?? false;

interface Options {
  /** What a full phone refuses stays in memory until there is room. With this it is undone at once. */
  undoIfRefused?: boolean;
}

/** Returns whether the phone kept the change. */
const changeCollection = (
  event: EventName,
  name: string,
  change: (items: Collection) => unknown,
  { undoIfRefused }: Options,
): Promise<boolean> =>
  hasWorked(event, () =>
    withEntry(name, async (entry) => {
      const before = await entry.read();
      const items = readCollection(name, before);
      change(items);
      await entry.write(JSON.stringify([...items])).catch(async (refusal) => {
        if (undoIfRefused) await entry.write(before).catch(() => {});
        throw refusal;
      });
    }),
  );

/** The encrypted store, for texts and for collections of items under one key. */
export const SecureData = {
  getData: (key: string): Promise<string | null> =>
    nullOnError('get_data', () => withEntry(key, (entry) => entry.read())),

  /** Null removes the entry. The only operation here that can fail. */
  saveData: (key: string, value: string | null): Promise<void> => withEntry(key, (entry) => entry.write(value)),

  /** Removes one entry, or all except those to keep. Returns whether that worked. */
  clearData({ key, notTheseKeys = [] }: Clearing = {}): Promise<boolean> {
    const kept = [...alwaysKept, ...notTheseKeys];
    return hasWorked('clear_data', async () => {
      const gone = key === undefined ? (await entryKeys()).filter((each) => !kept.includes(each)) : [key];
      await Promise.all(gone.map((each) => SecureData.saveData(each, null)));
    });
  },

  async getCollectionList(name: string): Promise<KeyMap[]> {
    const items = await nullOnError('get_collection_list', () => getCollection(name));
    return [...(items?.values() ?? [])];
  },

  /** Replaces the item with this key, or adds it at the end. A collection that can't be read stays unchanged. */
  saveCollectionItem: (
    name: string,
    item: KeyMap,
    { key = uuid(), ...options }: Options & { key?: string } = {},
  ): Promise<boolean> => changeCollection('save_collection_item', name, (items) => items.set(key, item), options),

  removeCollectionItem: (name: string, key: string, options: Options = {}): Promise<boolean> =>
    changeCollection('remove_collection_item', name, (items) => items.delete(key), options),

  clearCollection: (): Promise<boolean> => SecureData.clearData({ key: USERS }),
};
