import type { Clock } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import {
  getRegisteredFormsDataFetch,
  getRegisteredProductsDataFetch,
  getRegisteredRoutesDataFetch,
  type MedicinalProductDataItem,
} from '@ql/domain/medication';
import type { Database } from '@ql/persistence/database';
import {
  StoredMedicinalProduct,
  StoredMedicinalProductAlias,
  StoredMedicinalProductForm,
  StoredMedicinalProductRoute,
} from '@ql/persistence/medication';
import { StoredKeyValueItem } from '@ql/persistence/products';
import { databaseSaved } from '@ql/platform/database';
import { random } from '@ql/platform/random';
import { mapBy } from '@ql/state/kit';
import { call, delay, type SagaGenerator } from 'typed-redux-saga';

const ROWS_PER_WRITE = 100;
const ROWS_PER_SAVE = 1000;
const PAUSE_MS = 50;

/** Stored while the dictionary is being loaded, so that a load that was cut short goes on. */
const UNFINISHED = 'MEDICATION_DATA_UNFINISHED';

const byName = <Row extends { readonly name: string }>(rows: readonly Row[]) =>
  mapBy(rows, ({ name }) => name);

function startOrGoOn(database: Database): boolean {
  const isUnfinished = database.object(StoredKeyValueItem, UNFINISHED) !== undefined;
  if (isUnfinished) return true;
  if (database.objects(StoredMedicinalProduct, { limit: 1 }).length > 0) return false;
  const forms = new Set(getRegisteredFormsDataFetch()?.());
  const routes = new Set(getRegisteredRoutesDataFetch()?.());
  database.write(() => {
    database.create(StoredKeyValueItem, { key: UNFINISHED, value: 'true' });
    for (const name of forms)
      database.create(StoredMedicinalProductForm, { id: random.uuid(), name });
    for (const name of routes) {
      database.create(StoredMedicinalProductRoute, { id: random.uuid(), name });
    }
  });
  console.log(`💊 Loaded ${forms.size} Forms`);
  console.log(`💊 Loaded ${routes.size} Routes`);
  return true;
}

function createWriter(database: Database) {
  const forms = byName(database.objects(StoredMedicinalProductForm));
  const routes = byName(database.objects(StoredMedicinalProductRoute));

  function formNamed(name: string) {
    const form = forms.get(name);
    if (!form) throw new IllegalStateError(`Unknown form: ${name}`);
    return form;
  }

  function routeNamed(name: string) {
    const route = routes.get(name);
    if (!route) console.warn(`No route named ${name} exists`);
    return route ?? [];
  }

  return function write(rows: readonly MedicinalProductDataItem[]) {
    const withIds = rows.map((row) => ({ row, id: random.uuid() }));
    database.write(() => {
      for (const { row, id } of withIds) {
        const { identity, name, form, ingredients = [] } = row;
        const dosages = ingredients.map(({ ingredient, measure }) => ({
          drug: { name: ingredient },
          measure,
        }));
        database.create(StoredMedicinalProduct, {
          ...StoredMedicinalProduct.from({
            id,
            identity,
            name,
            routes: [],
            dosages,
          }),
          form: form === undefined ? null : formNamed(form),
          routes: row.routes?.flatMap(routeNamed),
        });
      }
      const ids = withIds.map(({ id }) => id);
      const stored = database.objects(StoredMedicinalProduct, { where: { id: { in: ids } } });
      const products = mapBy(stored, ({ id }) => id);
      for (const { row, id } of withIds) {
        const medicinalProduct = products.get(id);
        for (const name of [...(row.aliases ?? []), row.name]) {
          database.create(StoredMedicinalProductAlias, {
            id: random.uuid(),
            name,
            medicinalProduct,
          });
        }
      }
    });
  };
}

/** Copies the built-in dictionary into the database, once, in steps between which the phone can do other things. */
export function* loadDictionary(database: Database, clock: Clock): SagaGenerator<void> {
  const getProducts = getRegisteredProductsDataFetch();
  if (!getProducts || !startOrGoOn(database)) return;
  console.log('💊 LOADING MEDICATION DATA');
  const start = clock.millis();
  const stored = new Set(
    database.objects(StoredMedicinalProduct).map(({ sourceIdentifier }) => sourceIdentifier),
  );
  const missing = getProducts().filter(({ identity }) => !stored.has(identity.identifier));
  const write = createWriter(database);
  for (let place = 0; place < missing.length; place += ROWS_PER_WRITE) {
    yield* delay(PAUSE_MS);
    if (place % ROWS_PER_SAVE === 0) yield* call(databaseSaved);
    write(missing.slice(place, place + ROWS_PER_WRITE));
  }
  database.write(() =>
    database.delete(database.objects(StoredKeyValueItem, { where: { key: UNFINISHED } })),
  );
  const seconds = (clock.millis() - start) / 1000;
  console.log(`💊 Loaded ${missing.length} Products in ${seconds} seconds`);
}
