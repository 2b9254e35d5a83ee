import { remembered } from './remembered';

/** `texts` is the key-value store, `keys` holds the key that seals the secure entries. */
type Table = 'texts' | 'keys';

const losses = new Set<() => void>();

/** Whoever remembers something of the database registers here how to forget it: a browser clears a site's data also while it is open. */
export const onLoss = (forget: () => void): void => void losses.add(forget);

/** IndexedDB has no 5-million-character limit as localStorage has, and it can hold a key that scripts cannot read. */
const database = remembered((forget) => {
  onLoss(forget);
  return new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('kelo', 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore('texts');
      request.result.createObjectStore('keys');
    };
    request.onsuccess = () => {
      request.result.onclose = () => {
        for (const forgetIt of losses) forgetIt();
      };
      resolve(request.result);
    };
    request.onerror = () => reject(request.error);
  });
});

/** Runs one request in a transaction of its own and answers once its result is safely kept. */
export async function inDatabase<T>(
  table: Table,
  mode: IDBTransactionMode,
  ask: (store: IDBObjectStore) => IDBRequest<T>,
): Promise<T> {
  const transaction = (await database()).transaction(table, mode);
  const request = ask(transaction.objectStore(table));
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  });
}
