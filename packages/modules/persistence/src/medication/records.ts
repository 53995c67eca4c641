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

import { RealmNotificationSchedule } from '../notifications';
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
  record,
  recordOf,
  text,
  zonedDateTime,
} from '../records';

const named = { id: text, name: text };

export class RealmMedicinalProductForm extends mapped<MedicinalProductForm>()(
  'realmMedicinalProductForm',
  named,
  { store: (form) => form, restore: createMedicinalProductForm },
) {}

export class RealmMedicinalProductRoute extends mapped<MedicinalProductRoute>()(
  'realmMedicinalProductRoute',
  named,
  { store: (route) => route, restore: createMedicinalProductRoute },
) {}

export class RealmMedicinalProductDosageDrug extends recordOf<MedicinalProductDosage['drug']>()(
  'realmMedicinalProductDosageDrug',
  { name: text },
) {}

export class RealmMedicinalProductDosageMeasure extends recordOf<
  NonNullable<MedicinalProductDosage['measure']>
>()('realmMedicinalProductDosageMeasure', { amount: double, unit: text }) {}

export class RealmMedicinalProductDosage extends recordOf<MedicinalProductDosage>()(
  'realmMedicinalProductDosage',
  {
    measure: optional(record(() => RealmMedicinalProductDosageMeasure)),
    drug: record(() => RealmMedicinalProductDosageDrug),
  },
) {}

export class RealmMedicinalProduct extends mapped<MedicinalProduct>()(
  'realmMedicinalProduct',
  {
    id: text,
    sourceId: text,
    sourceVersion: text,
    sourceIdentifier: text,
    name: text,
    dosages: list(record(() => RealmMedicinalProductDosage)),
    form: optional(record(() => RealmMedicinalProductForm)),
    routes: list(record(() => RealmMedicinalProductRoute)),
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

const nameOfProduct = { ...named, medicinalProduct: record(() => RealmMedicinalProduct) };

export class RealmMedicinalProductAlias extends recordOf<MedicinalProductAlias>()(
  'realmMedicinalProductAlias',
  nameOfProduct,
) {}

export class RealmUserMedicationName extends recordOf<UserMedicationName>()(
  'realmUserMedicationName',
  nameOfProduct,
) {}

const dose = {
  id: text,
  medicinalProduct: record(() => RealmMedicinalProduct),
  recordedAt: zonedDateTime,
  quantity: nonZero(float),
  recordedAt_asEpochMillisForQueries: epochMillis,
};

export class RealmMedicationAdministration extends mapped<Administration>()(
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

export class RealmMedicationMissedAdministration extends mapped<MissedAdministration>()(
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

export class RealmMedicationScheduledAdministration extends mapped<ScheduledAdministration>()(
  'realmMedicationScheduledAdministrations',
  {
    kind: nameIn(ScheduledAdministrationKind),
    time: optional(localTime),
    times: list(localTime),
    numberOfWeeks: optional(int),
    startDate: onlyWritten(optional(text)),
    quantity: nonZero(float),
    notificationSchedules: list(record(() => RealmNotificationSchedule)),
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

export class RealmMedicationSchedule extends recordOf<MedicationSchedule>()(
  'realmMedicationSchedule',
  {
    id: text,
    startDate: zonedDateTime,
    medicinalProduct: record(() => RealmMedicinalProduct),
    endDate: optional(zonedDateTime),
    scheduledAdministration: record(() => RealmMedicationScheduledAdministration),
  },
) {}
