import { IllegalStateError } from '@ql/core/errors';
import {
  createMedicinalProductForm,
  createMedicinalProductRoute,
  ScheduledAdministrationKind,
  type Administration,
  type MedicationSchedule,
  type MedicinalProduct,
  type MedicinalProductAlias,
  type MedicinalProductDosage,
  type MedicinalProductForm,
  type MedicinalProductRoute,
  type MissedAdministration,
  type ScheduledAdministration,
  type UserMedicationName,
} from '@ql/domain/medication';

import { StoredNotificationSchedule } from '../notifications';
import {
  double,
  epochMillis,
  filled,
  float,
  int,
  list,
  localTime,
  mapped,
  nameIn,
  nonZero,
  onlyWritten,
  optional,
  readableList,
  record,
  recordOf,
  text,
  zonedDateTime,
} from '../records';

const named = { id: text, name: text };

export class StoredMedicinalProductForm extends mapped<MedicinalProductForm>()(
  'realmMedicinalProductForm',
  named,
  { store: (form) => form, restore: createMedicinalProductForm },
) {}

export class StoredMedicinalProductRoute extends mapped<MedicinalProductRoute>()(
  'realmMedicinalProductRoute',
  named,
  { store: (route) => route, restore: createMedicinalProductRoute },
) {}

export class StoredMedicinalProductDosageDrug extends recordOf<MedicinalProductDosage['drug']>()(
  'realmMedicinalProductDosageDrug',
  { name: text },
) {}

export class StoredMedicinalProductDosageMeasure extends recordOf<
  NonNullable<MedicinalProductDosage['measure']>
>()('realmMedicinalProductDosageMeasure', { amount: double, unit: text }) {}

export class StoredMedicinalProductDosage extends recordOf<MedicinalProductDosage>()(
  'realmMedicinalProductDosage',
  {
    measure: optional(record(() => StoredMedicinalProductDosageMeasure)),
    drug: record(() => StoredMedicinalProductDosageDrug),
  },
) {}

export class StoredMedicinalProduct extends mapped<MedicinalProduct>()(
  'realmMedicinalProduct',
  {
    id: text,
    sourceId: text,
    sourceVersion: text,
    sourceIdentifier: text,
    name: text,
    dosages: list(record(() => StoredMedicinalProductDosage)),
    form: optional(record(() => StoredMedicinalProductForm)),
    routes: list(record(() => StoredMedicinalProductRoute)),
  },
  {
    store: ({ identity, ...product }) => ({
      ...product,
      sourceId: identity.sourceId,
      sourceVersion: identity.sourceVersion,
      sourceIdentifier: identity.identifier,
    }),
    restore: ({ sourceId, sourceVersion, sourceIdentifier, ...product }) => ({
      ...product,
      identity: { sourceId, sourceVersion, identifier: sourceIdentifier },
    }),
  },
) {}

const nameOfProduct = { ...named, medicinalProduct: record(() => StoredMedicinalProduct) };

export class StoredMedicinalProductAlias extends recordOf<MedicinalProductAlias>()(
  'realmMedicinalProductAlias',
  nameOfProduct,
) {}

export class StoredUserMedicationName extends recordOf<UserMedicationName>()(
  'realmUserMedicationName',
  nameOfProduct,
) {}

const dose = {
  id: text,
  medicinalProduct: record(() => StoredMedicinalProduct),
  recordedAt: zonedDateTime,
  quantity: nonZero(float),
  recordedAt_asEpochMillisForQueries: epochMillis,
};

export class StoredMedicationAdministration extends mapped<Administration>()(
  'realmMedicationAdministration',
  {
    ...dose,
    takenAt: optional(zonedDateTime),
    scheduledAt: optional(zonedDateTime),
    scheduleId: filled(text),
  },
  {
    store: (administration) => ({
      ...administration,
      recordedAt_asEpochMillisForQueries: administration.recordedAt,
    }),
    restore: (administration) => ({ ...administration, type: 'administration' }),
  },
) {}

export class StoredMedicationMissedAdministration extends mapped<MissedAdministration>()(
  'realmMedicationMissedAdministration',
  { ...dose, scheduledAt: zonedDateTime, scheduleId: text },
  {
    store: (missed) => ({
      ...missed,
      recordedAt_asEpochMillisForQueries: missed.recordedAt,
    }),
    restore: (missed) => ({ ...missed, type: 'missedAdministration' }),
  },
) {}

export class StoredMedicationScheduledAdministration extends mapped<ScheduledAdministration>()(
  'realmMedicationScheduledAdministrations',
  {
    kind: nameIn(ScheduledAdministrationKind),
    time: optional(localTime),
    times: list(localTime),
    numberOfWeeks: optional(int),
    startDate: onlyWritten(optional(text)),
    quantity: nonZero(float),
    notificationSchedules: readableList(record(() => StoredNotificationSchedule)),
  },
  {
    store(administration) {
      const { kind, quantity } = administration;
      const row = { kind, quantity, startDate: undefined };
      if (administration.kind === 'DAILY') {
        const { times, notificationSchedules } = administration;
        return { ...row, times, notificationSchedules, time: undefined, numberOfWeeks: undefined };
      }
      const { time, numberOfWeeks, notificationSchedule: reminder } = administration;
      const notificationSchedules = reminder ? [reminder] : [];
      return { ...row, time, numberOfWeeks, times: [], notificationSchedules };
    },
    restore({ kind, time, times, numberOfWeeks, quantity, notificationSchedules }) {
      if (kind === 'DAILY') return { kind, times, quantity, notificationSchedules };
      if (!time) {
        throw new IllegalStateError('Cannot have a Weekly administration schedule with no time');
      }
      if (numberOfWeeks === undefined) {
        throw new IllegalStateError(
          'Cannot have a Weekly administration schedule with no number of weeks',
        );
      }
      const [notificationSchedule, ...others] = notificationSchedules;
      return {
        kind,
        time,
        numberOfWeeks,
        quantity,
        notificationSchedule: others.length === 0 ? notificationSchedule : undefined,
      };
    },
  },
) {}

export class StoredMedicationSchedule extends recordOf<MedicationSchedule>()(
  'realmMedicationSchedule',
  {
    id: text,
    startDate: zonedDateTime,
    medicinalProduct: record(() => StoredMedicinalProduct),
    endDate: optional(zonedDateTime),
    scheduledAdministration: record(() => StoredMedicationScheduledAdministration),
  },
) {}
