import { type KeyValueStore, kv } from '../platform/kv';

/**
 * A part of the phone's key-value store whose keys never meet those of another part.
 * A removal counts from the moment it is asked for, also while the phone is too full to carry it out.
 */
export function storeArea(name: string): KeyValueStore {
  const prefix = `${name}:`;
  const removed = new Set<string>();
  return {
    get: async (key) => (removed.has(key) ? null : kv.get(prefix + key)),
    async set(key, value) {
      await kv.set(prefix + key, value);
      removed.delete(key);
    },
    async remove(key) {
      removed.add(key);
      await kv.remove(prefix + key);
      removed.delete(key);
    },
    keys: async () => (await kv.keys()).filter((key) => key.startsWith(prefix)).map((key) => key.slice(prefix.length)),
  };
}
