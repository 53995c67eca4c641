import { Instant, LocalDate, type Clock, type ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import type { MedicationSchedule, MedicinalProduct, UserMedication } from '@ql/domain/medication';
import type { Database, Query } from '@ql/persistence/database';
import {
  StoredMedicationAdministration,
  StoredMedicationMissedAdministration,
  StoredMedicationSchedule,
  StoredMedicinalProduct,
  StoredUserMedicationName,
} from '@ql/persistence/medication';
import { random } from '@ql/platform/random';
import { groupBy, mapBy } from '@ql/state/kit';
import type { AdministrationRecord } from '@ql/state/medication';

/** Records link the product that is stored, so that there is one of each. */
export function storedProduct(database: Database, { id }: MedicinalProduct) {
  const product = database.object(StoredMedicinalProduct, id);
  if (!product) throw new IllegalStateError(`No RealmMedicinalProduct found for ID ${id}`);
  return product;
}

/** Takes part in a write of the caller's. */
export function saveUserMedicationName(
  database: Database,
  product: MedicinalProduct,
  name: string,
) {
  const medicinalProduct = storedProduct(database, product);
  const known = database.objects(StoredUserMedicationName, { where: { medicinalProduct } }).at(-1);
  if (known?.name === name) return;
  database.create(StoredUserMedicationName, { id: random.uuid(), name, medicinalProduct });
}

/** As required, after the last of these has ended. */
function isTakenSince(
  database: Database,
  product: MedicinalProduct,
  schedules: readonly MedicationSchedule[],
): boolean {
  const ends = schedules.map(({ endDate }) => endDate?.toInstant().toEpochMilli() ?? Infinity);
  const last = Math.max(...ends);
  if (last === Infinity) return false;
  const where = {
    medicinalProduct: storedProduct(database, product),
    scheduledAt: null,
    recordedAt_asEpochMillisForQueries: { from: last },
  };
  return database.objects(StoredMedicationAdministration, { where, limit: 1 }).length > 0;
}

/** Every schedule, finished ones too, and each product that is only taken as required. */
export function readUserMedication(database: Database, clock: Clock): readonly UserMedication[] {
  const names = readable(database.objects(StoredUserMedicationName), (row) => row.toDomainObject());
  const lastNames = mapBy(names, ({ medicinalProduct }) => medicinalProduct.id);
  const entry = (product: MedicinalProduct): UserMedication => ({
    product,
    knownAs: lastNames.get(product.id),
  });

  const scheduled = readable(database.objects(StoredMedicationSchedule), (row) => {
    const schedule = row.toDomainObject(clock);
    return { ...entry(schedule.medicinalProduct), schedule };
  });
  const groups = groupBy(scheduled, ({ product }) => product.id);
  const unscheduled = readable(
    database.objects(StoredMedicationAdministration, { distinct: 'medicinalProduct' }),
    (row) => entry(row.toDomainObject().medicinalProduct),
  ).filter(({ product }) => {
    const schedules = groups.get(product.id)?.map(({ schedule }) => schedule);
    return !schedules || isTakenSince(database, product, schedules);
  });
  return [...[...groups.values()].flat(), ...unscheduled];
}

/** On which the patient began to take or to record something. */
export function firstDay(
  database: Database,
  clock: Clock,
  schedules: readonly MedicationSchedule[],
): LocalDate {
  const oldest = { orderBy: 'recordedAt_asEpochMillisForQueries', limit: 1 } as const;
  // The rest of it may be damaged.
  const records = database
    .objects(StoredMedicationAdministration, oldest)
    .map((row) =>
      Instant.ofEpochMilli(row.recordedAt_asEpochMillisForQueries).atZone(clock.zone()),
    );
  return [...schedules.map(({ startDate }) => startDate), ...records]
    .map((when) => when.toLocalDate())
    .reduce((first, day) => (day.isBefore(first) ? day : first), LocalDate.MAX);
}

type Wanted = Query<StoredMedicationAdministration & StoredMedicationMissedAdministration>['where'];

/** For a query of the records that were made in this period. */
export const recordedIn = (earliest: ZonedDateTime, latest?: ZonedDateTime): Wanted => ({
  recordedAt_asEpochMillisForQueries: {
    from: earliest.toInstant().toEpochMilli(),
    before: latest?.toInstant().toEpochMilli(),
  },
});

/**
 * Of doses in this period. An early answer, or one from the far east, is older than its day here.
 * Without an end it finds those too that a clock which was ahead has dated later than now.
 */
export const recordedFor = (earliest: ZonedDateTime, latest?: ZonedDateTime): Wanted =>
  recordedIn(earliest.minusDays(2), latest);

export const readAdministrations = (
  database: Database,
  where: Wanted,
): readonly AdministrationRecord[] => [
  ...readable(database.objects(StoredMedicationAdministration, { where }), (row) =>
    row.toDomainObject(),
  ),
  ...readable(database.objects(StoredMedicationMissedAdministration, { where }), (row) =>
    row.toDomainObject(),
  ),
];
