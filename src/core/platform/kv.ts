import storage from 'expo-sqlite/kv-store';

/** Persistent texts. A write is complete or doesn't happen, even if the app is killed. */
export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  keys(): Promise<string[]>;
}

export const kv: KeyValueStore = {
  get: (key) => storage.getItem(key),
  set: (key, value) => storage.setItem(key, value),
  remove: (key) => storage.removeItem(key),
  keys: () => storage.getAllKeys(),
};
