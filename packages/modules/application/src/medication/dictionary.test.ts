import { Clock } from '@ql/core/dates';
import {
  registerFormsDataFetch,
  registerProductsDataFetch,
  type MedicinalProductDataItem,
} from '@ql/domain/medication';
import { openAt } from '@ql/persistence/database';
import { StoredMedicinalProduct, StoredMedicinalProductAlias } from '@ql/persistence/medication';
import { latestSchemaObjects } from '@ql/persistence/schema';
import { openEngine } from '@ql/platform/database';
import { runSaga } from 'redux-saga';
import { expect, test } from 'vitest';

import { loadDictionary } from './dictionary';

const rows = Array.from({ length: 250 }, (_, number): MedicinalProductDataItem => ({
  aliases: [`Brand ${number}`],
  form: 'Tablet',
  identity: { identifier: `${number}`, sourceVersion: '1', sourceId: 'dmd' },
  name: `Product ${number}`,
}));

test('a load that is cut short goes on where it stopped, and a whole one is not repeated', async () => {
  registerFormsDataFetch(() => ['Tablet']);
  registerProductsDataFetch(() => rows);
  const version = { schemaVersion: 0, schema: latestSchemaObjects };
  const database = openAt(await openEngine('dictionary'), [version], 0);
  const load = () => runSaga({}, loadDictionary, database, Clock.systemUTC());
  const stored = () => database.objects(StoredMedicinalProduct).length;

  const first = load();
  await expect.poll(stored, { interval: 5 }).toBe(100);
  first.cancel();
  await load().toPromise();
  expect(stored()).toBe(250);
  expect(database.objects(StoredMedicinalProductAlias)).toHaveLength(500);

  registerProductsDataFetch(() => {
    throw new Error('The list was read again');
  });
  await load().toPromise();
  database.close();
});
