import { startClinic, type Clinic } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { Instant, LocalDate, LocalDateTime, LocalTime, Period, ZoneId } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  AssessmentSchedule,
  defineAssessment,
  registerAssessmentType,
} from '@ql/domain/assessments';
import { StoredAssessmentSchedule } from '@ql/persistence/assessments';
import { StoredNotification } from '@ql/persistence/notifications';
import { StoredProductOptions } from '@ql/persistence/products';
import { notifications } from '@ql/platform/notifications/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { notificationActions } from '@ql/state/notifications';
import { commonActions } from '@ql/state/products';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { openTestPhone, type TestPhone } from '../testing';
import { removeNotificationSchedule } from './remove-schedule';

let clinic: Clinic;

const names = ['A', 'B', 'C', 'D', 'E', 'F', 'New'];

beforeAll(async () => {
  clinic = await startClinic();
  for (const name of names) {
    const type = defineAssessment({
      key: name,
      name,
      description: '',
      frequency: Period.ofWeeks(1),
      items: () => [],
      score: { name, minimum: 0, style: 'ValueOnly', decimalPlacesToRoundScoreTo: 0 },
    });
    registerAssessmentType(type);
  }
});

afterAll(() => clinic.stop());

beforeEach(async () => {
  vi.restoreAllMocks();
  clinic.reset();
  clinic.account('lars@example.org').patient.options = Object.fromEntries(
    names.map((name) => [`ASSESSMENT:${name}`, {}]),
  );
  await notifications.clear();
  reporting.reports.length = 0;
});

function schedule({ database }: TestPhone, type: string) {
  const clock = boundClock();
  const tomorrow = LocalDate.now(clock).plusDays(1);
  const made = new AssessmentSchedule(type, Period.ofWeeks(1), tomorrow, LocalTime.of(9), type);
  made.enableNotifications(clock);
  database.write(() =>
    database.create(StoredAssessmentSchedule, StoredAssessmentSchedule.from(made)),
  );
}

/** The reminder that is stored for a questionnaire. */
function reminderOf({ database }: TestPhone, type: string) {
  const { notificationSchedule } = throwIfUndefined(
    database.object(StoredAssessmentSchedule, type),
  );
  return throwIfUndefined(notificationSchedule ?? undefined);
}

const notice = {
  id: 'NEW_PRODUCTS',
  type: 'User',
  route: 'Internal',
  userDismissible: true,
} as const;

const inSeconds = (seconds: number) =>
  LocalDateTime.now(boundClock()).plusSeconds(seconds).toString();

const reminded = () =>
  [...notifications.waiting.values()].map(({ notification }) => notification.title).sort();

const reported = () => reporting.reports.map(({ error }) => error.message);

/** The reminders are renewed after the login, later than usual: nobody answers for the broken ones. */
async function restart(name: string) {
  const phone = await openTestPhone(clinic, name);
  await phone.pass(11);
  return phone;
}

test.each([
  ['', Infinity],
  [', also when the application ends in the middle', 2],
])('faults cost no other reminder%s', async (_, creationsBeforeEnd) => {
  const name = `faults-${creationsBeforeEnd}`;
  const before = await openTestPhone(clinic, name);
  for (const type of names.slice(0, 6)) schedule(before, type);
  await before.signIn('lars@example.org');
  await before.pass(1);
  expect(reminded()).toEqual(['A', 'B', 'C', 'D', 'E', 'F']);

  const { database } = before;
  const [ownerless, unknown, refused] = ['A', 'B', 'C'].map((type) => reminderOf(before, type));
  database.write(() => {
    database.delete(throwIfUndefined(database.object(StoredAssessmentSchedule, 'A')));
    database.update(throwIfUndefined(unknown), { type: 'Message' });
  });
  schedule(before, 'New');
  before.end();

  const create = notifications.schedule;
  let creations = 0;
  vi.spyOn(notifications, 'schedule').mockImplementation(async (notification, trigger) => {
    if (creations++ === creationsBeforeEnd) await new Promise(() => {});
    if (notification.id === refused?.id) throw new Error('Refused');
    await create(notification, trigger);
  });
  if (creationsBeforeEnd !== Infinity) {
    (await restart(name)).end();
    expect(reminded()).toEqual(['A', 'C', 'D', 'E', 'F']);
    reporting.reports.length = 0;
  }

  const after = await restart(name);
  after.dispatch(notificationActions.refresh.request());
  await after.pass(1);
  expect(reminded()).toEqual(['A', 'C', 'D', 'E', 'F', 'New']);
  expect(reported()).toEqual([
    `Could not find assessment occurrence for schedule with id ${ownerless?.id}.`,
    `No OSNotificationFactory could handle the item. ID ${unknown?.id}`,
    'Refused',
  ]);
  after.end();
});

test('a time that passes while the patient is asked for permission costs nothing', async () => {
  const phone = await openTestPhone(clinic, 'late-permission');
  schedule(phone, 'A');
  const soon = { ...notice, id: 'soon', type: 'Troubleshooting', route: 'External' } as const;
  phone.database.write(() =>
    phone.database.create(StoredNotification, { ...soon, when: inSeconds(2) }),
  );
  vi.spyOn(notifications, 'askPermission').mockImplementationOnce(async () => {
    vi.setSystemTime(Date.now() + 5000);
    return true;
  });
  await phone.signIn('lars@example.org');
  await phone.pass(1);
  expect(reminded()).toEqual(['A']);
  expect(reported()).toEqual([]);
  phone.end();
});

test('while notifications are off, what goes on keeps all that the phone holds, and what has ended goes', async () => {
  const phone = await openTestPhone(clinic, 'off');
  for (const type of ['A', 'B']) schedule(phone, type);
  await phone.signIn('lars@example.org');
  await phone.pass(1);

  notifications.isPermitted = false;
  // From a later day on, an iPhone's are set one by one.
  notifications.ignoresFirstDate = true;
  const { database } = phone;
  database.write(() => {
    database.update(reminderOf(phone, 'A'), { start: inSeconds(30 * 24 * 60 * 60) });
    removeNotificationSchedule(database, reminderOf(phone, 'B'));
  });
  phone.dispatch(notificationActions.refresh.request());
  await phone.pass(1);
  Object.assign(notifications, { isPermitted: true, ignoresFirstDate: false });
  expect(reminded()).toEqual(['A']);
  phone.end();
});

test('a reminder comes also where the phone has lost what the clinic offers', async () => {
  const phone = await openTestPhone(clinic, 'lost-options');
  await phone.signIn('lars@example.org');
  const { database } = phone;
  const offered = throwIfUndefined(database.objects(StoredProductOptions)[0]);
  database.write(() => database.update(offered, { json: '' }));
  schedule(phone, 'A');
  phone.dispatch(notificationActions.refresh.request());
  await phone.pass(1);
  expect(reminded()).toEqual(['A']);
  phone.end();
});

test('after a flight a reminder rings at the same time of day there', async () => {
  const phone = await openTestPhone(clinic, 'flight');
  schedule(phone, 'A');
  await phone.signIn('lars@example.org');
  await phone.pass(1);
  phone.travelTo('Asia/Tokyo');
  await phone.pass(1);
  const times = [...notifications.waiting.values()].map(({ trigger }) =>
    Instant.ofEpochMilli(trigger.timestamp).atZone(ZoneId.of('Asia/Tokyo')).toLocalTime(),
  );
  expect(times).toEqual([LocalTime.of(9)]);
  phone.end();
});

test('a notice that an earlier version has stored can be put away', async () => {
  const phone = await openTestPhone(clinic, 'old-notice');
  const { database } = phone;
  database.write(() => database.create(StoredNotification, { ...notice, when: inSeconds(-60) }));
  phone.dispatch(commonActions.clearNewProducts.request());
  await phone.settle();
  expect(database.objects(StoredNotification)).toEqual([]);
  expect(reported()).toEqual([]);
  phone.end();
});
