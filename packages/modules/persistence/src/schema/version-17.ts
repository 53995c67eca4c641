import { next } from './next';
import { schemaVersion16 } from './version-16';

export const schemaVersion17 = next(schemaVersion16, {
  realmMedicationAdministration: { add: { recordedAt_asEpochMillisForQueries: 'int' } },
  realmMedicationMissedAdministration: { add: { recordedAt_asEpochMillisForQueries: 'int' } },
  realmProduct: { add: { hidden: 'bool' } },
});
