import type { Database } from '@ql/persistence/database';
import { vi } from 'vitest';

/** The next write fails at its very end, when all its changes are made. */
export function fillDiskForOneWrite(database: Database) {
  const write = database.write.bind(database);
  vi.spyOn(database, 'write').mockImplementationOnce((change) =>
    write(() => {
      change();
      throw new Error('database or disk is full');
    }),
  );
}
