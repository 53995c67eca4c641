import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteStatement } from 'expo-sqlite';

import type { Sql, SqlValue } from './types';
import { unlock } from './unlock';

/** Opens a database, or makes it. Its key is written as 64 hexadecimal digits. */
export async function openEngine(name: string, key?: string): Promise<Sql> {
  const database = await openDatabaseAsync(name, { useNewConnection: true });
  if (key) {
    unlock(() => database.execSync(`PRAGMA key = "x'${key}'"`));
    // A build without encryption ignores the key, and would store everything in the clear.
    const [cipher] = database.getAllSync('PRAGMA cipher_version');
    if (!cipher) throw new Error('This build cannot encrypt its database');
  }
  database.execSync('PRAGMA journal_mode = WAL');
  const statements = new Map<string, SQLiteStatement>();

  function execute<Row>(sql: string, params: readonly SqlValue[] = []) {
    const statement = statements.get(sql) ?? database.prepareSync(sql);
    statements.set(sql, statement);
    return statement.executeSync<Row>([...params]);
  }

  return {
    all: <Row>(sql: string, params?: readonly SqlValue[]) => execute<Row>(sql, params).getAllSync(),
    run: (sql, params) => execute(sql, params).lastInsertRowId,
    close: () => database.closeSync(),
  };
}

export const deleteDatabase = (name: string) => deleteDatabaseAsync(name);
