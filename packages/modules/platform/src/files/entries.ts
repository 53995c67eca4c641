/** A file, or a folder when it has no content. */
export interface Entry {
  readonly path: string;
  readonly content?: Blob;
  readonly whenChanged: Date;
}

const STORE = 'entries';

let database: Promise<IDBDatabase> | undefined;

function answerOf<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function open(): Promise<IDBDatabase> {
  const request = indexedDB.open('files', 1);
  request.onupgradeneeded = () => request.result.createObjectStore(STORE, { keyPath: 'path' });
  return answerOf(request);
}

async function store(mode: IDBTransactionMode): Promise<IDBObjectStore> {
  database ??= open();
  return (await database).transaction(STORE, mode).objectStore(STORE);
}

/** The browser's files, in IndexedDB. */
export const entries = {
  async get(path: string): Promise<Entry | undefined> {
    return answerOf((await store('readonly')).get(path));
  },
  async below(folder: string): Promise<readonly Entry[]> {
    // "0" is the character after "/".
    const range = IDBKeyRange.bound(`${folder}/`, `${folder}0`, true, true);
    return answerOf((await store('readonly')).getAll(range));
  },
  /** All of it, or nothing. */
  async change(removed: readonly string[], added: readonly Entry[]) {
    const target = await store('readwrite');
    for (const path of removed) target.delete(path);
    for (const entry of added) target.put(entry);
    await new Promise((resolve, reject) => {
      target.transaction.oncomplete = resolve;
      target.transaction.onabort = () => reject(target.transaction.error);
    });
  },
};
