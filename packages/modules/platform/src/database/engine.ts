import {
  defaultDatabaseDirectory,
  deleteDatabaseAsync,
  openDatabaseSync,
  type SQLiteDatabase,
  type SQLiteStatement,
} from 'expo-sqlite';

import { files } from '../files';
import { closedOnFailure, reconnecting } from './connection';
import type { Sql, SqlValue } from './types';
import { unlock } from './unlock';

export async function databaseExists(name: string): Promise<boolean> {
  const file = await files.find(`${defaultDatabaseDirectory}/${name}`);
  return !!file?.size;
}

function prepare(database: SQLiteDatabase, key: string | undefined) {
  if (key) {
    unlock(() => database.execSync(`PRAGMA key = "x'${key}'"`));
    // A build without encryption ignores the key, and would store everything in the clear.
    const [cipher] = database.getAllSync('PRAGMA cipher_version');
    if (!cipher) throw new Error('This build cannot encrypt its database');
  }
  // A log that is shared needs another file, for which a full phone has no room.
  database.execSync('PRAGMA locking_mode = EXCLUSIVE');
  database.execSync('PRAGMA journal_mode = WAL');
}

const open = new Set<SQLiteDatabase>();

function closeDatabase(database: SQLiteDatabase) {
  open.delete(database);
  database.closeSync();
}

/** An application that begins anew in the same process finds those locked that stayed open. */
export const closeDatabases = () => open.forEach(closeDatabase);

function connect(name: string, key: string | undefined): Sql {
  const database = openDatabaseSync(name, { useNewConnection: true });
  open.add(database);
  const close = () => closeDatabase(database);
  closedOnFailure({ close }, () => prepare(database, key));
  const statements = new Map<string, SQLiteStatement>();

  function execute<Row>(sql: string, params: readonly SqlValue[] = []) {
    const statement = statements.get(sql) ?? database.prepareSync(sql);
    statements.set(sql, statement);
    return statement.executeSync<Row>([...params]);
  }

  return {
    all: <Row>(sql: string, params?: readonly SqlValue[]) => execute<Row>(sql, params).getAllSync(),
    run: (sql, params) => execute(sql, params).lastInsertRowId,
    define: (sql) => database.execSync(sql),
    close,
  };
}

/**
 * Opens a database, or makes it. Its key is written as 64 hexadecimal digits. What mends it is called after a page was
 * found damaged.
 */
export const openEngine = async (
  name: string,
  key?: string,
  mend?: (sql: Sql) => void,
): Promise<Sql> => reconnecting(() => connect(name, key), mend);

/** What is committed is on the disk. */
export const databaseSaved = async () => {};

export const deleteDatabase = (name: string) => deleteDatabaseAsync(name);
