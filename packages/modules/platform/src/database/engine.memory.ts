import initialise from '@evolu/sqlite-wasm';

import { reconnecting } from './connection';
import type { Sql } from './types';
import { load, openFile, replaceFile } from './wasm';

const names = new Set<string>();

export const databaseExists = async (name: string) => names.has(name);

/** Opens a database, or makes it; it lives as long as the process. Its key has 64 hexadecimal digits. */
export async function openEngine(
  name: string,
  key?: string,
  mend?: (sql: Sql) => void,
): Promise<Sql> {
  const sqlite3 = await load(initialise);
  const sql = reconnecting(() => openFile(sqlite3, name, key), mend);
  names.add(name);
  return sql;
}

export const databaseSaved = async () => {};

export async function deleteDatabase(name: string) {
  replaceFile(await load(initialise), name);
  names.delete(name);
}
