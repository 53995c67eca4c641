import initialise from '@evolu/sqlite-wasm';

import type { Sql } from './types';
import { load, openFile, replaceFile } from './wasm';

/** Opens a database, or makes it; it lives as long as the process. Its key has 64 hexadecimal digits. */
export async function openEngine(name: string, key?: string): Promise<Sql> {
  return openFile(await load(initialise), name, key);
}

export async function deleteDatabase(name: string) {
  replaceFile(await load(initialise), name);
}
