import type { KeyValueStore } from '../kv';

const texts = new Map<string, string>();

/** The phone's store, in memory. */
export const kv: KeyValueStore = {
  get: async (key) => texts.get(key) ?? null,
  set: async (key, value) => void texts.set(key, value),
  remove: async (key) => void texts.delete(key),
  keys: async () => [...texts.keys()],
};
