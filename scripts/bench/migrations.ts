import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock } from '@ql/core/dates';
import { type Database, openAt } from '@ql/persistence/database';
import { schemaConfigurations } from '@ql/persistence/schema';
import { deleteDatabase, openEngine } from '@ql/platform/database';

import type { Benchmarks } from '../bench';

const SIZE = 6000;

const productOf = (id: string) => ({
  id,
  sourceId: 'dmd',
  sourceVersion: '1',
  sourceIdentifier: id,
  name: `Medicine ${id}`,
  form: { id: 'tablet', name: 'Tablet' },
  routes: [{ id: 'oral', name: 'Oral' }],
  dosages: [{ drug: { name: 'Paracetamol' }, measure: { amount: 500, unit: 'mg' } }],
});

const measurementOf = (id: string) => ({
  id,
  type: 'WEIGHT',
  whenRecorded: '2021-03-04T10:30Z',
  whenMeasured: '2021-03-04T10:30Z',
  quantity: '{"value":72500,"unit":"GRAM"}',
});

const outboxRowOf = (id: number) => ({
  id,
  itemType: 'Measurement',
  localId: `${id}`,
  synced: true,
  abandoned: false,
  connectionErrorCount: 0,
  unknownErrorCount: 0,
  statusCodeErrorCounts: id % 6 ? [] : [{ statusCode: 500, count: 1 }],
});

function fill(database: Database) {
  database.write(() => {
    for (let id = 1; id <= SIZE; id++) {
      database.create('RealmMedicinalProduct', productOf(`${id}`));
      database.create('RealmMeasurement', measurementOf(`${id}`));
      database.create('RealmSynchronisation', outboxRowOf(id));
    }
  });
}

export const benchmarks: Benchmarks = {
  'from version 17 to the latest with 49,000 objects': {
    against: 'writing them',
    atMost: 3,
    async prepare() {
      const container = new Container();
      container.bind(COMMON_TYPES.Clock, Clock.systemUTC());
      setGlobalContainer(container);
      let round = 0;
      async function openedAt(
        version: number,
        change: (database: Database) => void = () => undefined,
      ) {
        const database = openAt(await openEngine(`${round}`), schemaConfigurations, version);
        change(database);
        database.close();
      }
      return {
        async baseline() {
          await deleteDatabase(`${round}`);
          round += 1;
          await openedAt(17, fill);
        },
        async measured() {
          for (let version = 18; version <= 42; version++) await openedAt(version);
        },
      };
    },
  },
};
