import { ZonedDateTime } from '@ql/core/dates';
import type { MedicinalProduct } from '@ql/domain/medication';
import { openAt } from '@ql/persistence/database';
import { StoredMedicationAdministration } from '@ql/persistence/medication';
import { latestSchemaObjects } from '@ql/persistence/schema';
import { openEngine } from '@ql/platform/database';

import type { Benchmarks } from '../bench';

const medicinalProduct: MedicinalProduct = {
  id: 'product',
  identity: { sourceId: 'dmd', sourceVersion: '1', identifier: '42' },
  name: 'Paracetamol 500 mg tablets',
  form: { id: 'tablet', name: 'Tablet' },
  routes: [{ id: 'oral', name: 'Oral' }],
  dosages: [{ drug: { name: 'Paracetamol' }, measure: { amount: 500, unit: 'mg' } }],
};

export const benchmarks: Benchmarks = {
  'restoring the 7,300 doses of ten years, each with its product': {
    against: 'reading their rows',
    atMost: 2,
    async prepare() {
      const version = { schemaVersion: 0, schema: latestSchemaObjects };
      const database = openAt(await openEngine('doses'), [version], 0);
      const first = ZonedDateTime.parse('2016-01-01T08:00:03.250Z[Europe/London]');
      database.write(() => {
        for (let index = 0; index < 7300; index++) {
          const time = first.plusHours(12 * index);
          const dose = StoredMedicationAdministration.from({
            id: `dose-${index}`,
            type: 'administration',
            medicinalProduct,
            recordedAt: time,
            takenAt: time,
            scheduledAt: time,
            scheduleId: 'schedule',
          });
          database.create(StoredMedicationAdministration, dose, 'update');
        }
      });
      const read = () => database.objects(StoredMedicationAdministration);
      const rows = read();
      return { measured: () => rows.map((row) => row.toDomainObject()), baseline: read };
    },
  },
};
