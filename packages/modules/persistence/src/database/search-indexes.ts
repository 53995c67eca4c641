import { reportThrown } from '@ql/core/reporting';
import type { Sql } from '@ql/platform/database';

import type { Database } from './database';
import { valueOf } from './tables';

/** Types of which there are many after years, each with the fields by which they are searched. */
const searched = [
  ['RealmCompletedAssessment', 'type', 'whenCompleted'],
  ['RealmInvoluntaryEvent', 'type', 'whenOccurred'],
  ['RealmMeasurement', 'type', 'whenMeasured'],
  ['RealmMedicationAdministration', 'medicinalProduct'],
  ['RealmMedicationAdministration', 'recordedAt_asEpochMillisForQueries'],
  ['RealmMedicationMissedAdministration', 'recordedAt_asEpochMillisForQueries'],
  ['RealmTrackingDiaryEntry', 'revisions[0]'],
  ['RealmTrackingDiaryEntry', 'revisions[#-1]'],
  ['RealmTrackingDiaryEntryRevision', 'when'],
  ['RealmTransanalIrrigation', 'type', 'whenIrrigated'],
] as const;

const indexes = searched.map(([type, ...fields]) => {
  const name = `${type} by ${fields.join(', ')}`;
  const values = fields.map(valueOf).join(', ');
  return { name, sql: `CREATE INDEX main."${name}" ON "${type}" (${values})` };
});

/** Makes those that a file lacks. The schema says nothing of them: only the speed of queries depends on them. */
export function addSearchIndexes(database: Database, sql: Sql) {
  const made = sql.all<{ name: string }>("SELECT name FROM sqlite_schema WHERE type = 'index'");
  const known = new Set(made.map(({ name }) => name));
  const missing = indexes.filter(({ name }) => !known.has(name));
  if (missing.length === 0) return;
  try {
    database.write(() => missing.forEach((index) => sql.run(index.sql)));
  } catch (error) {
    // A full phone, or a damaged page that is being mended.
    reportThrown(error);
  }
}
