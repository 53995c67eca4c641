import type { Sql } from './types';

/** What stayed open although its opening failed would lock the file for the next attempt. */
export function closedOnFailure<Opened extends { close(): void }, Result>(
  opened: Opened,
  work: (opened: Opened) => Result,
): Result {
  try {
    return work(opened);
  } catch (error) {
    opened.close();
    throw error;
  }
}

const DAMAGE = /database disk image is malformed|out of memory|SQL logic error/;

/** In whatever words the engine says that it can't decrypt a page. */
export const isDamage = (error: unknown) => DAMAGE.test(String(error));

/**
 * An encrypted connection that met a damaged page refuses everything from then on. The statement fails, the file is
 * mended, and the next statement gets a new connection. Amid a transaction there is none: its first half is gone.
 */
export function reconnecting(connect: () => Sql, mend?: (sql: Sql) => void): Sql {
  let connection: Sql | undefined = connect();
  let isInTransaction = false;

  function mendFile() {
    if (!mend) return;
    const sql = reconnecting(connect);
    try {
      mend(sql);
    } catch (error) {
      console.warn('The damaged database was not mended', error);
    } finally {
      sql.close();
    }
  }

  function attempt<Result>(work: (sql: Sql) => Result): Result {
    if (!connection && isInTransaction) throw new Error('A damaged page ended the transaction');
    const current = (connection ??= connect());
    try {
      return work(current);
    } catch (error) {
      if (isDamage(error)) {
        connection = undefined;
        current.close();
        if (!isInTransaction) mendFile();
      }
      throw error;
    }
  }

  function rollBack(): number {
    isInTransaction = false;
    if (connection) return connection.run('ROLLBACK');
    mendFile();
    return 0;
  }

  return {
    all: (sql, params) => attempt((current) => current.all(sql, params)),
    run(sql, params) {
      if (sql === 'ROLLBACK') return rollBack();
      const id = attempt((current) => current.run(sql, params));
      if (sql.startsWith('BEGIN')) isInTransaction = true;
      if (sql === 'COMMIT') isInTransaction = false;
      return id;
    },
    define: (sql) => attempt((current) => current.define(sql)),
    close: () => connection?.close(),
  };
}
