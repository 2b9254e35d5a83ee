import { loadOnce } from './loadOnce';

/** `texts` is the key-value store; `keys` holds the encryption key of the secure entries. */
type Table = 'texts' | 'keys';

const losses = new Set<() => void>();

/** Registers a function that drops cached database values: a browser may clear a site's data while its page is open. */
export const onLoss = (forget: () => void): void => void losses.add(forget);

/** IndexedDB doesn't have the size limit of localStorage, and it can hold a key that scripts can't read. */
const database = loadOnce((forget) => {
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

/** Runs one request in its own transaction. Resolves when the result is safely stored. */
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
