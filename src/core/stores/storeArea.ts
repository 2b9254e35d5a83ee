import { type KeyValueStore, kv } from '../platform/kv';

/**
 * A part of the phone's key-value store, with its own key prefix. If the phone is full, a change fails but stays in
 * memory, and is written after the next change that succeeds.
 */
export function storeArea(name: string): KeyValueStore {
  const prefix = `${name}:`;
  /** Changes that aren't on the phone yet; null for a removal. */
  const due = new Map<string, string | null>();

  async function handOver(key: string, value: string | null): Promise<void> {
    due.set(key, value);
    await (value === null ? kv.remove(prefix + key) : kv.set(prefix + key, value));
    if (due.get(key) === value) due.delete(key);
  }

  async function change(key: string, value: string | null): Promise<void> {
    const earlier = [...due];
    await handOver(key, value);
    const refused = earlier.filter(([late, old]) => due.get(late) === old);
    await Promise.allSettled(refused.map((entry) => handOver(...entry)));
  }

  return {
    get: async (key) => due.get(key) ?? (due.has(key) ? null : kv.get(prefix + key)),
    set: change,
    remove: (key) => change(key, null),
    async keys() {
      const kept = (await kv.keys()).filter((key) => key.startsWith(prefix)).map((key) => key.slice(prefix.length));
      return [...new Set([...kept, ...due.keys()])];
    },
  };
}
