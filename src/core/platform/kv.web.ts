import { inDatabase } from './database.web';
import type { KeyValueStore } from './kv';

export const kv: KeyValueStore = {
  get: async (key) => (await inDatabase('texts', 'readonly', (texts) => texts.get(key))) ?? null,
  set: async (key, value) => void (await inDatabase('texts', 'readwrite', (texts) => texts.put(value, key))),
  remove: (key) => inDatabase('texts', 'readwrite', (texts) => texts.delete(key)),
  keys: async () => (await inDatabase('texts', 'readonly', (texts) => texts.getAllKeys())).map(String),
};
