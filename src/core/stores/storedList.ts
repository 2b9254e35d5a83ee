import type { EventName } from '../log/EventName';
import { nullOnError } from '../log/nullOnError';
import { type KeyMap, nested } from '../records';
import { uuid } from '../utils';
import { withEntry } from './encryptedEntries';
import { type Collection, getCollection, hasWorked, readCollection } from './SecureData';

interface Item {
  id: string | null;
  toMap(): KeyMap;
}

type ItemClass = Parameters<typeof nested>[0] & (new () => Item);

export interface Stored<T> {
  items: readonly T[];
  /** False if some can't be read. They stay stored: a later version may read them. */
  isComplete: boolean;
}

/** Records of one class, encrypted on the phone, in the order in which they were added. */
export function storedList<C extends ItemClass>(name: string, type: C) {
  const kind = nested(type);

  /** Returns whether the phone kept the change. If not, the list stays as it was. */
  const change = (event: EventName, work: (kept: Collection) => void): Promise<boolean> =>
    hasWorked(event, () =>
      withEntry(name, async (entry) => {
        const before = await entry.read();
        const kept = readCollection(name, before);
        work(kept);
        await entry.write(JSON.stringify([...kept])).catch(async (refusal) => {
          // Without this the failed change would stay in memory until the app ends.
          await entry.write(before).catch(() => {});
          throw refusal;
        });
      }),
    );

  return {
    /** Fails when the list can't be read, because that doesn't mean it is empty. One broken item hides no other. */
    async all(): Promise<Stored<InstanceType<C>>> {
      const maps = [...(await getCollection(name)).values()];
      const read = await Promise.all(maps.map((map) => nullOnError('get_collection', () => kind.read(map, name))));
      const items = read.filter((item) => item !== null);
      return { items, isComplete: items.length === maps.length };
    },

    /** Replaces the item with the same id. */
    save: (item: InstanceType<C>): Promise<boolean> =>
      change('save_collection_item', (kept) => kept.set(item.id ?? uuid(), item.toMap())),

    remove: (id: string): Promise<boolean> => change('remove_collection_item', (kept) => kept.delete(id)),
  };
}
