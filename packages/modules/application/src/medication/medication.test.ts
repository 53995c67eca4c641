import { boundClock } from '@ql/core/container';
import { ChronoUnit, ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  createAdministration,
  createDailyScheduledAdministration,
  createMedicationSchedule,
  registerFormsDataFetch,
  registerProductsDataFetch,
  registerRoutesDataFetch,
  type MedicinalProduct,
  type MedicinalProductDataItem,
} from '@ql/domain/medication';
import {
  StoredMedicationAdministration,
  StoredMedicinalProduct,
  StoredUserMedicationName,
} from '@ql/persistence/medication';
import { notifications } from '@ql/platform/notifications/memory';
import { medicationActions } from '@ql/state/medication';
import { beforeEach, expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';

const row = (name: string, ...aliases: string[]): MedicinalProductDataItem => ({
  aliases,
  form: 'Tablet',
  identity: { identifier: name, sourceVersion: '1', sourceId: 'dmd' },
  routes: ['Oral', 'By post'],
  ingredients: [{ ingredient: name, measure: { amount: 500, unit: 'mg' } }],
  name,
});

const products = [
  row('Paracetamol 500mg tablets', 'Panadol 500mg tablets', 'Paramol 500mg tablets'),
  row('Co-paramol 500mg tablets'),
];
registerFormsDataFetch(() => ['Tablet']);
registerRoutesDataFetch(() => ['Oral']);
registerProductsDataFetch(() => products);

const { clinic, phone } = phoneOfEachTest('everything@example.org');

beforeEach(async () => {
  await phone().pass(1);
});

const now = () => ZonedDateTime.now(boundClock());
const medication = () => phone().state().medication;

function product(name: string): MedicinalProduct {
  const [found] = phone().database.objects(StoredMedicinalProduct, { where: { name } });
  return throwIfUndefined(found).toDomainObject();
}

async function search(text: string) {
  phone().dispatch(medicationActions.searchMedication.request(text));
  await phone().pass(1);
  const { results = [], searchTerm } = medication().medicationSearch ?? {};
  return { searchTerm, names: results.map(({ name }) => name) };
}

/** Due once at each of these times, counted in minutes from now. */
function startSchedule(...minutes: readonly number[]) {
  const times = minutes.map((minute) => now().plusMinutes(minute).toLocalTime());
  const schedule = createMedicationSchedule({
    startDate: now().truncatedTo(ChronoUnit.DAYS),
    medicinalProduct: product('Paracetamol 500mg tablets'),
    scheduledAdministration: createDailyScheduledAdministration(times, 2),
  });
  phone().dispatch(medicationActions.createSchedule.request({ schedule, name: 'Panadol' }));
  return schedule;
}

const received = (path: string) =>
  Object.entries(clinic().account('everything@example.org').patient.records)
    .filter(([location]) => location.includes(path))
    .map(([, record]) => record);

test('medicines are found by all their names, those that begin so first', async () => {
  expect(await search('  para   500 ')).toEqual({
    searchTerm: 'para 500',
    names: ['Paracetamol 500mg tablets', 'Paramol 500mg tablets', 'Co-paramol 500mg tablets'],
  });
  expect(await search(' ')).toEqual({ searchTerm: '', names: [] });
  expect(product('Paracetamol 500mg tablets').routes).toMatchObject([{ name: 'Oral' }]);
});

test('each dose is answered once, and arrives once at the clinic', async () => {
  const schedule = startSchedule(-1, 1);
  const { pendingAdministrations, userMedication } = medication();
  expect(userMedication).toMatchObject([
    { knownAs: { name: 'Panadol' }, schedule: { id: schedule.id } },
  ]);
  const [later, earlier] = pendingAdministrations.map((dose) => throwIfUndefined(dose));
  const { recordTakenAdministration, recordMissedAdministration } = medicationActions;

  phone().dispatch(recordTakenAdministration.request(throwIfUndefined(later)));
  phone().dispatch(recordTakenAdministration.request(throwIfUndefined(later)));
  phone().dispatch(recordMissedAdministration.request(throwIfUndefined(later)));
  expect(medication().pendingAdministrations).toEqual([earlier]);
  phone().dispatch(recordMissedAdministration.request(throwIfUndefined(earlier)));
  expect(medication().pendingAdministrations).toEqual([]);

  await phone().pass(4);
  expect(received('/administrations')).toMatchObject([
    { doseQuantity: 2, scheduleId: schedule.id },
  ]);
  expect(received('/missed-administrations')).toHaveLength(1);
});

test('reminders come until the dose is recorded, and end with the schedule', async () => {
  const schedule = startSchedule(1);
  await phone().pass(1);
  const remindedIn = () =>
    [...notifications.waiting.values()]
      .filter(({ notification }) => notification.title === 'Panadol')
      .map(({ trigger }) => Math.round((trigger.timestamp - Date.now()) / 3_600_000));
  expect(remindedIn()).toEqual([0]);

  const [dose] = medication().pendingAdministrations;
  phone().dispatch(medicationActions.recordTakenAdministration.request(throwIfUndefined(dose)));
  await phone().pass(1);
  expect(remindedIn()).toEqual([24]);

  const finish = medicationActions.finishSchedule.request;
  phone().dispatch(finish({ medicationScheduleId: schedule.id, ends: now() }));
  await phone().pass(1);
  expect(remindedIn()).toEqual([]);
  expect(medication().userMedication).toMatchObject([{ schedule: { id: schedule.id } }]);
});

test('a dose taken as required brings its product into the list, under the last name', () => {
  const medicinalProduct = product('Co-paramol 500mg tablets');
  for (const name of ['Mine', 'Mine', 'Co-paramol']) {
    const dose = { medicinalProduct, quantity: 1, takenAt: now(), recordedAt: now() };
    const administration = createAdministration(dose);
    phone().dispatch(medicationActions.recordAdhocAdministration.request({ administration, name }));
  }
  expect(medication().userMedication).toMatchObject([
    { product: medicinalProduct, knownAs: { name: 'Co-paramol' } },
  ]);
  expect(phone().database.objects(StoredUserMedicationName)).toHaveLength(2);
  expect(phone().database.objects(StoredMedicationAdministration)).toHaveLength(3);
});

test('the doses of one schedule are looked up without losing those of others', () => {
  const other = startSchedule(-1);
  const schedule = startSchedule(-2);
  const load = medicationActions.loadUserMedicationAndPendingAdministrationsForSchedule;
  phone().dispatch(load.request(schedule.id));
  const ids = medication().pendingAdministrations.map((dose) => dose.schedule.id);
  expect(ids).toEqual([other.id, schedule.id]);
});
