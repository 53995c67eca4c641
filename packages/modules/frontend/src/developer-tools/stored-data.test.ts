import { exerciseTaskNotificationFactory } from '@ql/application/patient-plan';
import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { DayOfWeek, LocalTime, Period, ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { registerDiaryType, registerEntryType } from '@ql/domain/diaries';
import {
  createDailyScheduledAdministration,
  createMedicationSchedule,
  registerProductsDataFetch,
} from '@ql/domain/medication';
import { registerPatientTaskNotificationFactory } from '@ql/domain/patient-plan';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import type { RecordClass } from '@ql/persistence/database';
import { StoredDiary } from '@ql/persistence/diaries';
import { StoredBEPDayRecord } from '@ql/persistence/exercises';
import { StoredGoal } from '@ql/persistence/goals';
import { StoredMedicationSchedule, StoredMedicinalProduct } from '@ql/persistence/medication';
import { StoredMessage } from '@ql/persistence/messages';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { StoredPatientPlan, StoredPatientTask } from '@ql/persistence/patient-plan';
import { StoredUser } from '@ql/persistence/people';
import { StoredTrackingDiary } from '@ql/persistence/tracking-diaries';
import { notifications } from '@ql/platform/notifications/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { diariesActions } from '@ql/state/diaries';
import { goalsActions } from '@ql/state/goals';
import { medicationActions } from '@ql/state/medication';
import { patientPlanSelector, patientPlanTaskSelector, tasksActions } from '@ql/state/patient-plan';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { bowelDiary } from '../diaries';
import { injectionDiary } from '../tracking-diaries';
import { press } from './testing';

const NOTICED = '2025-03-05T12:00';
const notices = [
  'acknowledgedWelcomeNotice',
  'appIntroDismissedOrAcknowledged',
  'acknowledgedSafetyNotice',
  'acknowledgedSelfManagementNotice',
  'acknowledgedSendMessageNotice',
];

let clinic: Clinic;
let phone: TestPhone;

beforeAll(async () => {
  registerDiaryType(bowelDiary.type);
  bowelDiary.type.entryTypes.forEach(registerEntryType);
  registerTrackingDiaryType(injectionDiary.type);
  injectionDiary.type.entryTypes.forEach(registerTrackingDiaryEntryType);
  const identity = { sourceId: 'dmd', sourceVersion: '1', identifier: '1' };
  registerProductsDataFetch(() => [{ identity, name: 'Cream' }]);
  registerPatientTaskNotificationFactory(exerciseTaskNotificationFactory);
  clinic = await startClinic();
  // A Wednesday.
  vi.setSystemTime(new Date('2025-03-05T12:00:00Z'));
  clinic.clock.set(new Date());
  phone = await openTestPhone(clinic, 'stored-data');
  await phone.signIn('everything@example.org');
  await phone.pass(1);

  const { database, dispatch } = phone;
  const now = ZonedDateTime.now(boundClock());
  dispatch(goalsActions.addGoal.request({ id: 'g', title: 'Walk', whenCreated: now, tasks: [] }));
  const targetDuration = Period.ofDays(7);
  dispatch(diariesActions.startDiary.request({ diaryType: bowelDiary.type, targetDuration }));
  const [product] = database.objects(StoredMedicinalProduct);
  const schedule = createMedicationSchedule({
    startDate: now,
    medicinalProduct: throwIfUndefined(product).toDomainObject(),
    scheduledAdministration: createDailyScheduledAdministration([LocalTime.of(14)]),
  });
  dispatch(medicationActions.createSchedule.request({ schedule, name: 'My cream' }));
  const patientTask = throwIfUndefined(patientPlanTaskSelector(phone.state(), 'task-1'));
  const weeklyTimeSchedules = [{ time: LocalTime.of(9), days: [DayOfWeek.MONDAY] }];
  dispatch(
    tasksActions.setPatientTaskNotificationSchedules.request({ patientTask, weeklyTimeSchedules }),
  );
  await phone.pass(5);
  const noticed = Object.fromEntries(notices.map((notice) => [notice, NOTICED]));
  database.write(() => database.update(user(), noticed));
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

const count = (type: RecordClass<object>) => () => phone.database.objects(type).length;
const user = () => throwIfUndefined(phone.database.objects(StoredUser)[0]);

const diaryDays = () => [
  ...phone.database.objects(StoredDiary).map(({ whenStarts }) => whenStarts),
  ...phone.database.objects(StoredTrackingDiary).map(({ whenStarted }) => whenStarted),
];
const taskDays = () => {
  const tasks = phone.database.objects(StoredPatientTask);
  return [...new Set(tasks.map(({ whenCreated }) => whenCreated.slice(0, 10)))].toSorted();
};
/** Those of the plan that are current or archived, and those that are stored. */
const countTasks = () => {
  const { current = [], archived = [] } = patientPlanSelector(phone.state())?.patientTasks ?? {};
  return [current.length, archived.length, phone.database.objects(StoredPatientTask).length];
};

const DATES =
  "Done: You can continue to move the start dates further back (this alert won't appear again).\n\nWhen you're done, exit the app and restart it.";
const HELD = 'Done: NOTE: The record is not persisted. It will disappear if you relaunch the app.';

test.each<[string, () => unknown, unknown, unknown, string?]>([
  ['👋 Reset welcome 👋', () => user().acknowledgedWelcomeNotice, NOTICED, null],
  ['👋 Reset app intro 👋', () => user().appIntroDismissedOrAcknowledged, NOTICED, null],
  ['👷 Reset safety notice 👷', () => user().acknowledgedSafetyNotice, NOTICED, null],
  [
    '👷 Reset self-management notice 👷',
    () => user().acknowledgedSelfManagementNotice,
    NOTICED,
    null,
  ],
  ['📤 Reset send message notice 📤', () => user().acknowledgedSendMessageNotice, NOTICED, null],
  [
    '⏪ Active diaries (incl tracking) started a week earlier ⏪',
    diaryDays,
    ['2025-03-05', '2025-03-01'],
    ['2025-02-26', '2025-02-22'],
    DATES,
  ],
  [
    '👀 Active diaries were not seen today 👀',
    () => phone.database.objects(StoredDiary)[0]?.whenLastSeen.slice(0, 10),
    '2025-03-05',
    '2025-03-04',
  ],
  [
    '⏪ Active goals started a week earlier ⏪',
    () => phone.database.objects(StoredGoal)[0]?.whenCreated.slice(0, 10),
    '2025-03-05',
    '2025-02-26',
    DATES,
  ],
  ['🚩 Add a BEP task 🚩', countTasks, [3, 1, 4], [4, 1, 5]],
  ['🚩 ...without suggested frequency 🚩', countTasks, [4, 1, 5], [5, 1, 6]],
  ['🚩 Add an unsupported task 🚩', countTasks, [5, 1, 6], [6, 1, 6], HELD],
  ['📩 Add archived tasks 📩', countTasks, [6, 1, 6], [6, 4, 6], HELD],
  // Monday to Wednesday of the clinic's plan, and today of both new ones.
  ['🏋🏼♀️ Do all exercises for the current week 🏋🏼♀️', count(StoredBEPDayRecord), 0, 5],
  [
    '🕑 Backdate task creation by 1 month 🕑',
    taskDays,
    ['2025-01-01', '2025-03-01', '2025-03-05'],
    ['2024-12-01', '2025-02-01', '2025-02-05'],
  ],
  ['🗑️ Delete medications 🗑️', count(StoredMedicationSchedule), 1, 0],
  ['📮 Delete all messages 📮', count(StoredMessage), 4, 0],
  ['♻️ Server data refreshed ♻️', count(StoredPatientPlan), 1, 0],
])('%s', async (tool, read, before, after, told = 'Done') => {
  const outbox = count(StoredSynchronisation);
  const queued = outbox();
  expect(read()).toEqual(before);
  expect(await press(tool, phone.settle)).toEqual([told]);
  expect(read()).toEqual(after);
  expect(outbox()).toBe(queued);
});

test('a tool that has nothing to say opens no box', async () => {
  expect(await press('💥 Fake sagas exited 💥', phone.settle)).toEqual([]);
  expect(phone.state().appInfo.sagasExited).toBe(true);
});

test('a phone without all that starts as ever, and reminds of nothing that has gone', async () => {
  const channels = () =>
    new Set([...notifications.waiting.values()].map(({ notification }) => notification.channelId));
  const kept = ['diaries', 'tracking-diaries'];
  expect(channels()).toEqual(new Set([...kept, 'medication', 'basic-exercise']));
  phone.end();
  phone = await openTestPhone(clinic, 'stored-data');
  await phone.pass(10);
  expect(phone.state()).toMatchObject({ appInfo: { sagasExited: false }, user: {} });
  expect(channels()).toEqual(new Set(kept));
  expect(reporting.reports).toEqual([]);
});
