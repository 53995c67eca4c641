import type { PreparedStatement, Sqlite3Static } from '@evolu/sqlite-wasm';

import { closedOnFailure } from './connection';
import type { Sql, SqlValue } from './types';
import { unlock } from './unlock';

export interface FileInMemory extends Sql {
  content(): Uint8Array<ArrayBuffer>;
}

let loading: Promise<Sqlite3Static> | undefined;

export function load(initialise: () => Promise<Sqlite3Static>): Promise<Sqlite3Static> {
  if (!loading) {
    // It would write failed statements to the console, and one statement holds the key.
    const sqlite3ApiConfig = { warn: () => undefined };
    Object.assign(globalThis, { sqlite3ApiConfig });
    loading = initialise();
  }
  return loading;
}

/** Opens a file in the memory of this process, or makes it. */
export function openFile({ capi, oo1 }: Sqlite3Static, name: string, key?: string): FileInMemory {
  const database = closedOnFailure(new oo1.DB(`/${name}`, 'c'), (opened) => {
    if (key) {
      unlock(() =>
        opened.exec(`PRAGMA cipher='sqlcipher'; PRAGMA legacy=4; PRAGMA key='raw:${key}'`),
      );
    }
    return opened.exec('PRAGMA journal_mode = MEMORY');
  });
  const statements = new Map<string, PreparedStatement>();

  function all<Row>(sql: string, params: readonly SqlValue[] = []) {
    const statement = statements.get(sql) ?? database.prepare(sql);
    statements.set(sql, statement);
    const rows: Row[] = [];
    try {
      if (params.length) statement.bind(params);
      while (statement.step()) rows.push(statement.get({}) as Row);
    } finally {
      capi.sqlite3_reset(statement);
    }
    return rows;
  }

  return {
    all,
    run(sql, params) {
      all(sql, params);
      return Number(capi.sqlite3_last_insert_rowid(database));
    },
    define: (sql) => void database.checkRc(capi.sqlite3_exec(database, sql, 0, 0, 0)),
    close() {
      for (const statement of statements.values()) statement.finalize();
      database.close();
    },
    content: () => capi.sqlite3_js_db_export(database),
  };
}

/** Puts a file in place of the one with this name; an empty one is a new database. */
export function replaceFile({ capi }: Sqlite3Static, name: string, content = new Uint8Array()) {
  capi.sqlite3_js_posix_create_file(`/${name}`, content);
}
