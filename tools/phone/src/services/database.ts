import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import initialise, { type Database, type PreparedStatement } from '@evolu/sqlite-wasm';

import type { Behaviours } from '../calls';
import type { Host } from './host';

// It would write failed statements to the console, and one statement holds the key.
Object.assign(globalThis, { sqlite3ApiConfig: { warn: () => undefined } });
const loading = initialise();
const utf8 = new TextDecoder();

/** The encryption of this build is the same, and set in other words. */
const translate = (sql: string) =>
  sql
    .replace(
      /^PRAGMA key = "x'(\w+)'"$/,
      "PRAGMA cipher='sqlcipher'; PRAGMA legacy=4; PRAGMA key='raw:$1'",
    )
    .replace('cipher_version', 'cipher')
    .replace('journal_mode = WAL', 'journal_mode = MEMORY');

export async function sqlite({ storage, whenStopped }: Host): Promise<Behaviours> {
  const { capi, oo1 } = await loading;
  const databases = new Map<object, Database>();
  const statements = new Map<object, PreparedStatement>();

  function close(self: object) {
    databases.get(self)?.close();
    databases.delete(self);
    storage.openDatabases.delete(self);
  }
  whenStopped(() => Array.from(databases.keys(), close));

  /** They lie in the memory of this process, where each phone needs names of its own. */
  const fileOf = (name: string) => `/${path.basename(storage.folder)}-${path.basename(name)}`;

  function databaseOf(self: object): Database {
    const database = databases.get(self);
    if (!database) throw new Error('Access to closed resource');
    return database;
  }

  function statementOf(self: object): PreparedStatement {
    const statement = statements.get(self);
    if (!statement) throw new Error('Access to closed resource');
    return statement;
  }

  /** The library would look for the end of each text byte by byte, which no phone does. */
  const valueAt = (statement: PreparedStatement, column: number): unknown =>
    capi.sqlite3_column_type(statement, column) === capi.SQLITE_TEXT
      ? utf8.decode(statement.getBlob(column) ?? undefined)
      : statement.get(column);

  const step = (statement: PreparedStatement): unknown[] | undefined =>
    statement.step()
      ? Array.from({ length: statement.columnCount }, (_, column) => valueAt(statement, column))
      : undefined;

  return {
    ExpoSQLite: {
      defaultDatabaseDirectory: () => path.join(storage.folder, 'databases'),
      ensureDatabasePathExistsAsync: () => undefined,
      deleteDatabaseAsync(name: string) {
        capi.sqlite3_js_posix_create_file(fileOf(name), new Uint8Array());
        rmSync(name, { force: true });
      },
    },
    'ExpoSQLite.NativeDatabase': {
      constructor(self: object, name: string) {
        databases.set(self, new oo1.DB(fileOf(name), 'c'));
        storage.openDatabases.add(self);
        // The application looks whether it has one already.
        mkdirSync(path.dirname(name), { recursive: true });
        writeFileSync(name, 'It lies in the memory of the process.');
      },
      closeSync: close,
      execSync(self: object, sql: string) {
        const database = databaseOf(self);
        database.checkRc(capi.sqlite3_exec(database, translate(sql), 0, 0, 0));
      },
      prepareSync: (self: object, statement: object, sql: string) =>
        void statements.set(statement, databaseOf(self).prepare(translate(sql))),
    },
    'ExpoSQLite.NativeStatement': {
      constructor: () => undefined,
      runSync(self: object, connection: object, inputs: Record<string, string | number | null>) {
        const statement = statementOf(self);
        capi.sqlite3_reset(statement);
        const values = Object.values(inputs);
        if (values.length) statement.bind(values);
        const firstRowValues = step(statement) ?? [];
        const database = databaseOf(connection);
        return {
          lastInsertRowId: Number(capi.sqlite3_last_insert_rowid(database)),
          changes: capi.sqlite3_changes(database),
          firstRowValues,
        };
      },
      getAllSync(self: object) {
        const rows: unknown[][] = [];
        const statement = statementOf(self);
        for (let row = step(statement); row; row = step(statement)) rows.push(row);
        return rows;
      },
      getColumnNamesSync: (self: object) => statementOf(self).getColumnNames(),
      resetSync: (self: object) => void capi.sqlite3_reset(statementOf(self)),
      finalizeSync(self: object) {
        statementOf(self).finalize();
        statements.delete(self);
      },
    },
  };
}
