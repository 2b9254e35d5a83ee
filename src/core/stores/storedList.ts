import { nullOnError } from '../log/nullOnError';
import { type KeyMap, nested } from '../records';
import { getCollection, SecureData } from './SecureData';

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

  return {
    /** Fails when the list can't be read, because that doesn't mean it is empty. One broken item hides no other. */
    async all(): Promise<Stored<InstanceType<C>>> {
      const maps = [...(await getCollection(name)).values()];
      const read = await Promise.all(maps.map((map) => nullOnError('get_collection', () => kind.read(map, name))));
      const items = read.filter((item) => item !== null);
      return { items, isComplete: items.length === maps.length };
    },

    /** Replaces the item with the same id. False if the phone couldn't keep the change: the list is then as before. */
    save: (item: InstanceType<C>): Promise<boolean> =>
      SecureData.saveCollectionItem(name, item.toMap(), { key: item.id ?? undefined, undoIfRefused: true }),

    /** Returns the same. */
    remove: (id: string): Promise<boolean> => SecureData.removeCollectionItem(name, id, { undoIfRefused: true }),
  };
}
