import { ZonedDateTime } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';

import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { schemaVersion16 } from './version-16';

export const schemaVersion17 = next(schemaVersion16, {
  realmMedicationAdministration: { add: { recordedAt_asEpochMillisForQueries: 'int' } },
  realmMedicationMissedAdministration: { add: { recordedAt_asEpochMillisForQueries: 'int' } },
  realmProduct: { add: { hidden: 'bool' } },
});

export const schemaVersion17MigrationFunction: MigrationFunction = (_, now) => {
  for (const type of ['RealmMedicationAdministration', 'RealmMedicationMissedAdministration']) {
    for (const dose of now.objects<{ recordedAt: string }>(type)) {
      const recordedAt = ifReadable(dose.recordedAt, (text) => ZonedDateTime.parse(text));
      if (!recordedAt) continue;
      now.update(dose, {
        recordedAt_asEpochMillisForQueries: recordedAt.toInstant().toEpochMilli(),
      });
    }
  }
};
