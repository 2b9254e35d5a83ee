import { type KeyValueStore, kv } from '../platform/kv';

/** A part of the phone's key-value store whose keys never meet those of another part. */
export function storeArea(name: string): KeyValueStore {
  const prefix = `${name}:`;
  return {
    get: (key) => kv.get(prefix + key),
    set: (key, value) => kv.set(prefix + key, value),
    remove: (key) => kv.remove(prefix + key),
    keys: async () => (await kv.keys()).filter((key) => key.startsWith(prefix)).map((key) => key.slice(prefix.length)),
  };
}
