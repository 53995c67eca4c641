import initialise from '@evolu/sqlite-wasm/sqlite-wasm/jswasm/sqlite3.mjs';
import wasmAddress from '@evolu/sqlite-wasm/sqlite3.wasm?url';

import { browserStore } from '../browser-store';
import { type Change, Journal } from './journal';
import type { Sql } from './types';
import { type FileInMemory, load, openFile, replaceFile } from './wasm';

// The database lies in the page's memory. The browser gets each transaction just before its commit, and now and then an
// image of the whole file in place of the transactions so far.

interface Image {
  readonly content: Uint8Array<ArrayBuffer>;
  /** The number of the last transaction in it. */
  readonly last: number;
}

/** In characters. A start runs them again. */
const JOURNAL_LIMIT = 30_000;
const images = browserStore<Image>('databases');
const claimed = new Set<string>();
let saving: Promise<void> | undefined;

async function start() {
  const answer = await fetch(wasmAddress);
  return initialise({ wasmBinary: await answer.arrayBuffer() });
}

/** Answers whether it was free; then it is ours. */
const take = (name: string) =>
  new Promise<boolean>((resolve) => {
    void navigator.locks.request(`database/${name}`, { ifAvailable: true }, (lock) => {
      resolve(lock !== null);
      return lock && new Promise(() => undefined);
    });
  });

/** Two pages would overwrite each other's records: the first one keeps a database as long as it lives. */
async function claim(name: string) {
  if (claimed.has(name)) return;
  // A page that is loaded anew lets go a moment later. Tries are counted, since a busy machine stretches time.
  for (let tries = 20; !(await take(name)); tries--) {
    if (tries === 0) throw new Error('The application is already open in another tab or window');
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  claimed.add(name);
}

async function saveImage(name: string, file: FileInMemory, journal: Journal) {
  const { last } = journal;
  await images.set(name, { content: file.content(), last });
  journal.removeUntil(last);
}

/** The database, with each transaction in the journal before it is committed. */
function journaled(file: FileInMemory, journal: Journal, whenCommitted: () => void): Sql {
  let changes: Change[] = [];

  function commit() {
    if (!changes.length) return file.run('COMMIT');
    journal.add(changes);
    try {
      return file.run('COMMIT');
    } catch (error) {
      journal.removeLast();
      throw error;
    }
  }

  return {
    ...file,
    run(sql, params = []) {
      const id = sql === 'COMMIT' ? commit() : file.run(sql, params);
      if (sql === 'COMMIT') whenCommitted();
      else if (sql.startsWith('BEGIN')) changes = [];
      else changes.push([sql, params]);
      return id;
    },
    define(sql) {
      file.define(sql);
      changes.push([sql]);
    },
  };
}

export async function databaseExists(name: string): Promise<boolean> {
  // Comes while the page has other things to do. Whoever opens a database hears if it doesn't.
  load(start).catch(() => undefined);
  return new Journal(name, 0).last > 0 || (await images.keys()).includes(name);
}

/** Opens a database, or makes it. A browser can't encrypt it, so a key is refused. */
export async function openEngine(name: string, key?: string): Promise<Sql> {
  if (key) throw new Error('A database in a browser cannot be encrypted');
  await claim(name);
  const sqlite3 = await load(start);
  await saving;
  const image = await images.get(name);
  replaceFile(sqlite3, name, image?.content);
  const file = openFile(sqlite3, name);
  let journal = new Journal(name, image?.last ?? 0);
  if (!image && journal.first !== 1) {
    // A page went on writing after the site's data had been cleared: what these transactions change is gone.
    journal.removeUntil(Infinity);
    journal = new Journal(name, 0);
  }
  for (const changes of journal.read()) {
    file.run('BEGIN');
    for (const [sql, params] of changes) {
      if (params) file.run(sql, params);
      else file.define(sql);
    }
    file.run('COMMIT');
  }
  async function shorten() {
    if (journal.size < JOURNAL_LIMIT) return;
    saving ??= saveImage(name, file, journal)
      .catch((error) => console.warn('The image of the database was not saved', error))
      .finally(() => (saving = undefined));
    await saving;
  }
  // One that fills the browser's room would refuse all that is written.
  await shorten();
  return journaled(file, journal, () => void shorten());
}

/** The journal takes some thousand records; who writes more waits until an image has taken their place. */
export const databaseSaved = async () => saving;

/** Close it first: what is written afterwards leaves pieces that can't be opened. */
export async function deleteDatabase(name: string) {
  await saving;
  new Journal(name, 0).removeUntil(Infinity);
  await images.delete(name);
}
