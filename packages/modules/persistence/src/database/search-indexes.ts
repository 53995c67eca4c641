import { reportThrown } from '@ql/core/reporting';
import type { Sql } from '@ql/platform/database';

import type { Database } from './database';
import { valueOf } from './tables';

const recordedAt = ['recordedAt_asEpochMillisForQueries'];

/** By type, the fields by which years of records are searched. */
const searched = {
  RealmMedicationAdministration: recordedAt,
  RealmMedicationMissedAdministration: recordedAt,
};

/** Makes those that a file lacks. The schema says nothing of them: only the speed of queries depends on them. */
export function addSearchIndexes(database: Database, sql: Sql) {
  const indexes = sql.all<{ name: string }>("SELECT name FROM sqlite_schema WHERE type = 'index'");
  const known = new Set(indexes.map(({ name }) => name));
  const missing = Object.entries(searched).filter(([type]) => !known.has(`${type}.search`));
  if (missing.length === 0) return;
  try {
    database.write(() => {
      for (const [type, fields] of missing) {
        const values = fields.map(valueOf).join(', ');
        sql.run(`CREATE INDEX main."${type}.search" ON "${type}" (${values})`);
      }
    });
  } catch (error) {
    // A full phone, or a damaged page that is being mended.
    reportThrown(error);
  }
}
