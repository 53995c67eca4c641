function openDatabase(name: string): Promise<IDBDatabase> {
  return new Promise((resolve, reject) => {
    const request = indexedDB.open(name);
    request.onupgradeneeded = () => request.result.createObjectStore('values');
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** Values of one kind that a browser keeps under their names. What is written is on the disk when the call ends. */
export function browserStore<Value>(name: string) {
  let opening: Promise<IDBDatabase> | undefined;

  async function run<T>(mode: IDBTransactionMode, work: (values: IDBObjectStore) => IDBRequest<T>) {
    const database = await (opening ??= openDatabase(name));
    return new Promise<T>((resolve, reject) => {
      const transaction = database.transaction('values', mode, { durability: 'strict' });
      const request = work(transaction.objectStore('values'));
      transaction.oncomplete = () => resolve(request.result);
      transaction.onabort = () => reject(transaction.error);
    });
  }

  return {
    get: (key: string) => run<Value | undefined>('readonly', (values) => values.get(key)),
    set: (key: string, value: Value) => run('readwrite', (values) => values.put(value, key)),
    delete: (key: string) => run('readwrite', (values) => values.delete(key)),
    /** All of it or nothing. What has no value is deleted. */
    change: (changes: ReadonlyMap<string, Value | undefined>) =>
      run('readwrite', (values) => {
        for (const [key, value] of changes) {
          if (value === undefined) values.delete(key);
          else values.put(value, key);
        }
        return values.count();
      }),
    keys: () => run('readonly', (values) => values.getAllKeys()),
  };
}
