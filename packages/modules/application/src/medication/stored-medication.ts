import type { Clock } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { MedicinalProduct, UserMedication } from '@ql/domain/medication';
import type { Database, Query } from '@ql/persistence/database';
import {
  RealmMedicationAdministration,
  RealmMedicationMissedAdministration,
  RealmMedicationSchedule,
  RealmMedicinalProduct,
  RealmUserMedicationName,
} from '@ql/persistence/medication';
import { random } from '@ql/platform/random';
import { groupBy, mapBy } from '@ql/state/kit';
import type { AdministrationRecord, TimeRange } from '@ql/state/medication';

/** Records link the product that is stored, so that there is one of each. */
export function storedProduct(realm: Database, { id }: MedicinalProduct) {
  const product = realm.object(RealmMedicinalProduct, id);
  if (!product) throw new IllegalStateError(`No RealmMedicinalProduct found for ID ${id}`);
  return product;
}

/** Takes part in a write of the caller's. */
export function saveUserMedicationName(realm: Database, product: MedicinalProduct, name: string) {
  const medicinalProduct = storedProduct(realm, product);
  const known = realm.objects(RealmUserMedicationName, { where: { medicinalProduct } }).at(-1);
  if (known?.name === name) return;
  realm.create(RealmUserMedicationName, { id: random.uuid(), name, medicinalProduct });
}

/** Every schedule, finished ones too, and each product that was only taken as required. */
export function readUserMedication(realm: Database, clock: Clock): readonly UserMedication[] {
  const names = realm.objects(RealmUserMedicationName).map((row) => row.toDomainObject());
  const lastNames = mapBy(names, ({ medicinalProduct }) => medicinalProduct.id);
  const entry = (product: MedicinalProduct): UserMedication => ({
    product,
    knownAs: lastNames.get(product.id),
  });

  const scheduled = realm
    .objects(RealmMedicationSchedule)
    .map((row) => row.toDomainObject(clock))
    .map((schedule) => ({ ...entry(schedule.medicinalProduct), schedule }));
  const groups = groupBy(scheduled, ({ product }) => product.id);
  const unscheduled = realm
    .objects(RealmMedicationAdministration, { distinct: 'medicinalProduct' })
    .map((row) => entry(row.toDomainObject().medicinalProduct))
    .filter(({ product }) => !groups.has(product.id));
  return [...[...groups.values()].flat(), ...unscheduled];
}

type Wanted = Query<RealmMedicationAdministration & RealmMedicationMissedAdministration>['where'];

/** For a query of the records that were made in this period. */
export const recordedIn = ({ earliest, latest }: TimeRange): Wanted => ({
  recordedAt_asEpochMillisForQueries: {
    from: earliest.toInstant().toEpochMilli(),
    before: latest.toInstant().toEpochMilli(),
  },
});

export const readAdministrations = (
  realm: Database,
  where: Wanted,
): readonly AdministrationRecord[] => [
  ...realm.objects(RealmMedicationAdministration, { where }).map((row) => row.toDomainObject()),
  ...realm
    .objects(RealmMedicationMissedAdministration, { where })
    .map((row) => row.toDomainObject()),
];
