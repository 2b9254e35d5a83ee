import storage from 'expo-sqlite/kv-store';

/** Texts that outlive the process. Each write is whole or not there at all, also when the app is killed in its middle. */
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
