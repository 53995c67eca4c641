import { Clock } from '@ql/core/dates';
import {
  registerFormsDataFetch,
  registerProductsDataFetch,
  type MedicinalProductDataItem,
} from '@ql/domain/medication';
import { openAt } from '@ql/persistence/database';
import { RealmMedicinalProduct, RealmMedicinalProductAlias } from '@ql/persistence/medication';
import { latestRealmSchemaObjects } from '@ql/persistence/schema';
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
  const version = { schemaVersion: 0, schema: latestRealmSchemaObjects };
  const realm = openAt(await openEngine('dictionary'), [version], 0);
  const load = () => runSaga({}, loadDictionary, realm, Clock.systemUTC());
  const stored = () => realm.objects(RealmMedicinalProduct).length;

  const first = load();
  await expect.poll(stored, { interval: 5 }).toBe(100);
  first.cancel();
  await load().toPromise();
  expect(stored()).toBe(250);
  expect(realm.objects(RealmMedicinalProductAlias)).toHaveLength(500);

  registerProductsDataFetch(() => {
    throw new Error('The list was read again');
  });
  await load().toPromise();
  realm.close();
});
