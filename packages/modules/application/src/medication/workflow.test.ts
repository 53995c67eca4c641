import { knownMedicine } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { ChronoUnit, Instant, LocalTime, ZonedDateTime, ZoneId } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  createAdministration,
  createDailyScheduledAdministration,
  createMedicationSchedule,
  registerFormsDataFetch,
  registerProductsDataFetch,
  registerRoutesDataFetch,
  todayBounds,
  type MedicinalProduct,
  type MedicinalProductDataItem,
} from '@ql/domain/medication';
import {
  StoredMedicationAdministration,
  StoredMedicationSchedule,
  StoredMedicinalProduct,
  StoredMedicinalProductAlias,
  StoredUserMedicationName,
} from '@ql/persistence/medication';
import { deleteAll } from '@ql/persistence/records';
import { notifications } from '@ql/platform/notifications/memory';
import { medicationActions } from '@ql/state/medication';
import { abandonedSynchronisationSelector } from '@ql/state/outbox';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { damageReminders, phoneOfEachTest } from '../testing';

const row = (name: string, ...aliases: string[]): MedicinalProductDataItem => ({
  aliases,
  form: 'Tablet',
  identity: knownMedicine,
  routes: ['Oral', 'By post'],
  ingredients: [{ ingredient: name, measure: { amount: 500, unit: 'mg' } }],
  name,
});

const products = [
  row('Paracetamol 500mg tablets', 'Panadol 500mg tablets', 'Paramol 500mg tablets'),
  row('Co-paramol 500mg tablets'),
  { ...row('Unheard-of 5mg tablets'), identity: { ...knownMedicine, identifier: 'unknown' } },
];
registerFormsDataFetch(() => ['Tablet']);
registerRoutesDataFetch(() => ['Oral']);
registerProductsDataFetch(() => products);

const { clinic, phone, restart } = phoneOfEachTest('everything@example.org');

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

test('what is searched before the dictionary is there is found then', async () => {
  const { database, dispatch, pass } = phone();
  database.write(() => deleteAll(database, StoredMedicinalProductAlias, StoredMedicinalProduct));
  expect((await search('panadol')).names).toEqual([]);
  dispatch(medicationActions.loadMedicationData.request());
  await pass(1);
  expect(medication().medicationSearch?.results).toMatchObject([{ name: 'Panadol 500mg tablets' }]);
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
  const daysUntilReminded = () =>
    [...notifications.waiting.values()]
      .filter(({ notification }) => notification.title === 'Panadol')
      .map(({ trigger }) => Math.round((trigger.timestamp - Date.now()) / 86_400_000));
  expect(daysUntilReminded()).toEqual([0]);

  const [dose] = medication().pendingAdministrations;
  phone().dispatch(medicationActions.recordTakenAdministration.request(throwIfUndefined(dose)));
  await phone().pass(1);
  expect(daysUntilReminded()).toEqual([1]);

  const finish = medicationActions.finishSchedule.request;
  phone().dispatch(finish({ medicationScheduleId: schedule.id, ends: now() }));
  await phone().pass(1);
  expect(daysUntilReminded()).toEqual([]);
  expect(medication().userMedication).toMatchObject([{ schedule: { id: schedule.id } }]);
});

test('what is shown of a dose goes once it is recorded, and nothing else', async () => {
  const schedule = startSchedule(1, 2);
  await phone().pass(1);
  vi.setSystemTime(Date.now() + 3 * 60_000);
  Array.from(notifications.waiting.keys()).forEach((id) => notifications.deliver(id));
  const shown = () => [...notifications.shown.values()].map(({ body }) => body);
  const [, later] = shown();
  const [, earlier] = medication().pendingAdministrations;
  phone().dispatch(medicationActions.recordTakenAdministration.request(throwIfUndefined(earlier)));
  await phone().pass(1);
  expect(shown()).toEqual([later]);

  const end = { medicationScheduleId: schedule.id, ends: now() };
  phone().dispatch(medicationActions.finishSchedule.request(end));
  await phone().pass(1);
  expect(shown()).toEqual([]);
});

test('a reminder that can’t be read costs no dose, and is made anew', async () => {
  startSchedule(30, 60);
  await phone().pass(1);
  const titles = () =>
    [...notifications.waiting.values()].map(({ notification }) => notification.title);
  const before = titles();
  damageReminders(phone().database);
  await notifications.clear();
  await restart();
  await phone().pass(1);
  expect(before).toEqual(['Panadol', 'Panadol']);
  expect(titles()).toEqual(before);
});

test('a schedule ends only together with the start of the one that replaces it', async () => {
  const before = startSchedule(1);
  const { database, dispatch } = phone();
  const replaced = { medicationScheduleId: before.id, ends: now() };
  const amend = (schedule: typeof before) =>
    dispatch(medicationActions.createSchedule.request({ schedule, name: 'Panadol', replaced }));
  const running = () =>
    database.objects(StoredMedicationSchedule, { where: { endDate: null } }).map(({ id }) => id);
  // Its id is taken, so it can't be stored.
  amend(before);
  expect(running()).toEqual([before.id]);
  amend({ ...before, id: 'after' });
  expect(running()).toEqual(['after']);
  expect(medication().pendingAdministrations).toMatchObject([{ schedule: { id: 'after' } }]);
});

test('an iPhone reminds for ever of four medicines, four times a day', async () => {
  onTestFinished(() => void Object.assign(notifications, { limit: 50, ignoresFirstDate: false }));
  Object.assign(notifications, { limit: 64, ignoresFirstDate: true });
  for (const start of [1, 2, 3, 4]) startSchedule(start, start + 10, start + 20, start + 30);
  await phone().pass(1);
  const held = () => [...notifications.waiting.values()].map(({ trigger }) => trigger.repeats);
  expect(held()).toEqual(Array(16).fill('daily'));

  // Of today's dose nothing reminds any more, and a repeat would begin with it.
  const [dose] = medication().pendingAdministrations;
  phone().dispatch(medicationActions.recordTakenAdministration.request(throwIfUndefined(dose)));
  await phone().pass(1);
  expect(held().filter(Boolean)).toHaveLength(15);
  expect(held()).toHaveLength(64);
});

test('wherever the patient is, each dose is asked for at its time of day, and recorded once', async () => {
  const zones = ['Europe/Athens', 'Asia/Tokyo', 'America/New_York', 'Australia/Sydney'];
  const times = ['08:00', '14:00', '22:00'];
  const schedule = createMedicationSchedule({
    startDate: now().plusDays(1),
    medicinalProduct: product('Paracetamol 500mg tablets'),
    scheduledAdministration: createDailyScheduledAdministration(
      times.map((time) => LocalTime.parse(time)),
      1,
    ),
  });
  phone().dispatch(medicationActions.createSchedule.request({ schedule, name: 'Panadol' }));
  const load = () =>
    phone().dispatch(
      medicationActions.loadPendingAdministrations.request(todayBounds(boundClock())),
    );

  for (const [place, zone] of zones.entries()) {
    const evening = now().toLocalDate().plusDays(2).atTime(23, 0).atZone(ZoneId.of(zone));
    vi.setSystemTime(evening.toInstant().toEpochMilli());
    phone().travelTo(zone);
    load();
    const doses = medication().pendingAdministrations.toReversed();
    expect(doses.map(({ date }) => date.toLocalTime().toString())).toEqual(times);
    for (const dose of [...doses, ...doses]) {
      phone().dispatch(medicationActions.recordTakenAdministration.request(dose));
    }
    load();
    expect(medication().pendingAdministrations).toEqual([]);
    await phone().pass(1);
    expect(phone().database.objects(StoredMedicationAdministration)).toHaveLength(3 * (place + 1));
    const reminders = [...notifications.waiting.values()].map(({ notification, trigger }) => {
      const rings = Instant.ofEpochMilli(trigger.timestamp).atZone(ZoneId.of(zone));
      return [rings.toLocalTime().toString(), notification.body];
    });
    expect(reminders).toEqual(times.map((time) => [time, `Did you take your Panadol at ${time}?`]));
  }
});

test('the history goes back step by step, over months without a dose, and no login shortens it', async () => {
  const medicinalProduct = product('Paracetamol 500mg tablets');
  const [damaged = '', whole] = [11, 9].map((months) => {
    const taken = now().minusMonths(months);
    const dose = { medicinalProduct, quantity: 1, takenAt: taken, recordedAt: taken };
    const administration = createAdministration(dose);
    phone().dispatch(
      medicationActions.recordAdhocAdministration.request({ administration, name: 'Panadol' }),
    );
    return administration.id;
  });
  const { database } = phone();
  database.write(() => database.set(StoredMedicationAdministration, damaged, { recordedAt: '?' }));
  await restart();
  const schedule = createMedicationSchedule({
    startDate: now().minusMonths(3),
    medicinalProduct,
    scheduledAdministration: createDailyScheduledAdministration([LocalTime.MIDNIGHT], 1),
  });
  phone().dispatch(medicationActions.createSchedule.request({ schedule, name: 'Panadol' }));
  const { loadHistory } = medicationActions;
  const due = () => medication().pendingAdministrations.length;

  phone().dispatch(loadHistory.request(1));
  const twoMonths = due();
  expect(medication().history?.isWhole).toBe(false);
  phone().dispatch(loadHistory.request(twoMonths + 1));
  const all = due();
  expect(all).toBeGreaterThan(twoMonths + 20);
  phone().dispatch(medicationActions.loadPendingAdministrations.request(todayBounds(boundClock())));
  phone().dispatch(loadHistory.request(1));
  expect(due()).toBe(all);
  phone().dispatch(loadHistory.request(1000));
  expect(medication()).toMatchObject({ history: { isWhole: true } });
  expect([...medication().administrations.keys()]).toEqual([whole]);
});

test('a dose recorded while the clock was days ahead is in the history, and asked for no more', async () => {
  startSchedule(-1);
  const [dose] = medication().pendingAdministrations;
  const today = Date.now();
  vi.setSystemTime(now().plusDays(5).toInstant().toEpochMilli());
  phone().dispatch(medicationActions.recordTakenAdministration.request(throwIfUndefined(dose)));
  vi.setSystemTime(today);
  await restart();

  phone().dispatch(medicationActions.loadPendingAdministrations.request(todayBounds(boundClock())));
  expect(medication().pendingAdministrations).toEqual([]);
  await restart();
  phone().dispatch(medicationActions.loadHistory.request(1));
  expect(medication().administrations.size).toBe(1);
});

test('a dose taken as required brings its product into the list, under the last name', () => {
  const { id: medicationScheduleId, medicinalProduct } = startSchedule(-1);
  phone().dispatch(medicationActions.finishSchedule.request({ medicationScheduleId, ends: now() }));
  for (const name of ['Mine', 'Mine', 'Co-paramol']) {
    const dose = { medicinalProduct, quantity: 1, takenAt: now(), recordedAt: now() };
    const administration = createAdministration(dose);
    phone().dispatch(medicationActions.recordAdhocAdministration.request({ administration, name }));
  }
  expect(medication().userMedication).toMatchObject([
    { schedule: { id: medicationScheduleId } },
    { product: medicinalProduct, knownAs: { name: 'Co-paramol' } },
  ]);
  expect(phone().database.objects(StoredUserMedicationName)).toHaveLength(3);
  expect(phone().database.objects(StoredMedicationAdministration)).toHaveLength(3);
});

test('the patient hears of a dose whose medicine the clinic does not know', async () => {
  const medicinalProduct = product('Unheard-of 5mg tablets');
  const dose = { medicinalProduct, quantity: 1, takenAt: now(), recordedAt: now() };
  const administration = createAdministration(dose);
  phone().dispatch(
    medicationActions.recordAdhocAdministration.request({ administration, name: 'Mine' }),
  );
  await phone().pass(10);
  expect(abandonedSynchronisationSelector(phone().state())).toMatchObject([
    { localId: administration.id, lastErrorMessage: expect.stringContaining('(400)') },
  ]);
});

test('the doses of one schedule are looked up without losing those of others', () => {
  const other = startSchedule(-1);
  const schedule = startSchedule(-2);
  const load = medicationActions.loadUserMedicationAndPendingAdministrationsForSchedule;
  phone().dispatch(load.request(schedule.id));
  const ids = () => medication().pendingAdministrations.map((dose) => dose.schedule.id);
  expect(ids()).toEqual([other.id, schedule.id]);

  vi.setSystemTime(Date.now() + 24 * 3_600_000);
  phone().dispatch(load.request(schedule.id));
  // So does each login, while the list may be open.
  phone().dispatch(medicationActions.loadPendingAdministrations.request(todayBounds(boundClock())));
  expect(ids()).toEqual([other.id, schedule.id, other.id, schedule.id]);
});
