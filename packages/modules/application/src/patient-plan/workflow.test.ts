import { DayOfWeek, LocalTime, ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  registerPatientTaskNotificationFactory,
  registerTaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import {
  StoredNotificationSchedule,
  StoredSnoozedScheduledNotification,
} from '@ql/persistence/notifications';
import { StoredPatientTask } from '@ql/persistence/patient-plan';
import { notifications } from '@ql/platform/notifications/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { hasFailed } from '@ql/state/failures';
import {
  patientPlanActions,
  patientPlanTaskSelector,
  tasksActions,
  type WeeklyTimeSchedule,
} from '@ql/state/patient-plan';
import { authenticationActions } from '@ql/state/sign-in';
import { beforeEach, expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';
import { exerciseTaskNotificationFactory, mergePatientPlan } from '.';

registerPatientTaskNotificationFactory(exerciseTaskNotificationFactory);

const username = 'everything@example.org';
const { clinic, phone, restart } = phoneOfEachTest(username);

beforeEach(() => notifications.clear());

const plan = () => phone().state().patientPlan.patientPlan;
const setByClinic = (changes: object) =>
  Object.assign(clinic().account(username).patient.plan, changes);

async function check() {
  phone().dispatch(patientPlanActions.getFromPlatform.request());
  await phone().settle();
}

function taskOf(id: string) {
  const task = patientPlanTaskSelector(phone().state(), id);
  if (!task) throw new Error(`The sample plan has no ${id}`);
  return task;
}

async function remind(...weeklyTimeSchedules: readonly WeeklyTimeSchedule[]) {
  const patientTask = taskOf('task-1');
  phone().dispatch(
    tasksActions.setPatientTaskNotificationSchedules.request({ patientTask, weeklyTimeSchedules }),
  );
  await phone().pass(1);
  return phone().state().tasks.patientTaskNotificationSchedules.get(patientTask.id) ?? [];
}

test('a plan is new until the patient has seen it, and again when the clinic has changed it', async () => {
  const first = plan();
  expect(first?.carePlan).toBeDefined();
  expect(first?.whenUpdatedInApp).toBeUndefined();
  await check();
  expect(clinic().journal.filter(({ status }) => status === 304)).toHaveLength(1);
  expect(plan()).toBe(first);

  const seen = { ...first, eTag: first?.eTag ?? '', whenAcknowledged: first?.whenUpdated };
  phone().dispatch(patientPlanActions.addOrUpdatePatientPlan.request(seen));
  setByClinic({ carePlan: undefined });
  await check();
  expect(plan()).toMatchObject({ carePlan: undefined, whenAcknowledged: first?.whenUpdated });

  setByClinic({ whenUpdated: '2025-04-01T10:00:00Z' });
  await check();
  expect(plan()?.whenUpdatedInApp).toBeDefined();
  expect(plan()?.whenAcknowledged).toBeUndefined();
});

test('an answer that comes after the logout leaves no plan behind', async () => {
  setByClinic({ carePlan: undefined });
  phone().dispatch(patientPlanActions.getFromPlatform.request());
  phone().dispatch(authenticationActions.logout.request());
  await phone().settle();
  expect(plan()).toBeUndefined();
});

test('the first plan after none is new, not changed', () => {
  const none = { eTag: '"0"' };
  const made = { eTag: '"1"', whenUpdated: ZonedDateTime.parse('2025-04-01T10:00Z') };
  const later = made.whenUpdated.plusDays(1);
  expect(mergePatientPlan(none, made, later).whenUpdatedInApp).toBeUndefined();
  const changed = { eTag: '"2"', whenUpdated: later };
  expect(mergePatientPlan(made, changed, later).whenUpdatedInApp).toBe(later);
});

test('a plan that has gone from the platform stays on the phone', async () => {
  clinic().account(username).patient.plan = {};
  await check();
  expect(plan()?.carePlan).toBeDefined();
  expect(hasFailed(patientPlanActions.getFromPlatform)(phone().state())).toBe(true);
  expect(reporting.reports.map(({ error }) => error.name)).toContain('PatientPlanRemovedError');
});

test('what can not be read of a plan keeps nothing else back, and comes again until it can', async () => {
  await remind({ time: LocalTime.of(7), days: DayOfWeek.values() });
  const whenCreated = '2025-03-01T09:00:00Z';
  const taskOfClinic = (id: string | undefined, task: object, more: object = {}) => ({
    ...more,
    id,
    displayName: 'Your left leg',
    whenCreated,
    task,
  });
  const section = { id: 's', title: '', whenCreated, whenUpdated: whenCreated };
  const rest = { type: 'general', description: 'Rest' };
  const suggestedFrequency = { type: 'lunar', description: 'At full moon' };
  setByClinic({
    carePlan: {
      id: 'care',
      whenCreated,
      sections: [section, { ...section, clinicalDescription: 'No weight on your left leg' }],
    },
    patientTasks: {
      current: [
        taskOfClinic('task-1', rest, { suggestedFrequency }),
        taskOfClinic('empty', { ...rest, description: '' }),
        taskOfClinic('song', { type: 'sing' }),
        taskOfClinic(undefined, rest),
      ],
    },
  });
  await check();
  expect(plan()?.carePlan?.sections).toMatchObject([
    { clinicalDescription: 'No weight on your left leg' },
  ]);
  expect(plan()?.patientTasks?.current).toMatchObject([
    { task: rest, suggestedFrequency: { type: 'UNREADABLE', description: 'At full moon' } },
    { id: 'empty', task: { type: 'UNREADABLE' } },
    { id: 'song', task: { type: 'UNREADABLE' } },
  ]);
  expect(phone().state().tasks.patientTaskNotificationSchedules.has('task-1')).toBe(true);

  registerTaskSerialisationConfig({
    taskType: 'sing',
    apiDeserialiser: () => ({ type: 'sing' }),
    persistenceSerialiser: () => 'a song',
    persistenceDeserialiser: () => ({ type: 'sing' }),
  });
  phone().dispatch(patientPlanActions.load.request());
  expect(taskOf('song').task.type).toBe('UNREADABLE');
  await check();
  expect(taskOf('song').task.type).toBe('sing');
});

test('a task that can’t be read keeps its reminders, whatever the patient does meanwhile', async () => {
  await remind({ time: LocalTime.of(7), days: DayOfWeek.values() });
  const { database } = phone();
  database.write(() => database.set(StoredPatientTask, 'task-1', { whenCreated: '' }));
  clinic().faults.push({ path: '*', cut: 'before' });
  await restart();
  const whenAcknowledged = ZonedDateTime.parse('2025-04-01T10:00Z');
  const seen = { ...throwIfUndefined(plan()), whenAcknowledged };
  phone().dispatch(patientPlanActions.addOrUpdatePatientPlan.request(seen));
  await restart();
  clinic().faults.length = 0;
  await phone().pass(70);
  expect(taskOf('task-1').displayName).toBe('Your exercises');
  expect(plan()).toMatchObject({ whenAcknowledged });
  phone().dispatch(tasksActions.loadPatientTaskNotificationSchedules.request());
  expect(phone().state().tasks.patientTaskNotificationSchedules.has('task-1')).toBe(true);
});

test('a task that comes damaged keeps its reminders until it comes whole', async () => {
  await remind({ time: LocalTime.of(7), days: DayOfWeek.values() });
  const { patientTasks } = JSON.parse(JSON.stringify(clinic().account(username).patient.plan));
  const [task, ...others] = patientTasks.current;
  setByClinic({ patientTasks: { current: [{ ...task, instructions: null }, ...others] } });
  await check();
  expect(plan()?.patientTasks?.current).toHaveLength(others.length);
  setByClinic({ patientTasks });
  await check();
  phone().dispatch(tasksActions.loadPatientTaskNotificationSchedules.request());
  expect(taskOf('task-1').displayName).toBe('Your exercises');
  expect(phone().state().tasks.patientTaskNotificationSchedules.has('task-1')).toBe(true);
});

test.each([
  ['end while another task comes damaged', { instructions: null }, 0],
  ['stay while it may be the one whose id is damaged', { id: null }, 1],
])('reminders of a task that the clinic has removed %s', async (_, damage, left) => {
  await remind({ time: LocalTime.of(7), days: DayOfWeek.values() });
  const { patientTasks } = JSON.parse(JSON.stringify(clinic().account(username).patient.plan));
  setByClinic({ patientTasks: { current: [{ ...patientTasks.current[1], ...damage }] } });
  await check();
  expect(phone().database.objects(StoredNotificationSchedule)).toHaveLength(left);
});

test('the clinic hears once that a task is done', async () => {
  const { request } = tasksActions.completeGeneralPatientTask;
  phone().dispatch(request(taskOf('task-3')));
  phone().dispatch(request(taskOf('task-3')));
  await phone().pass(4);
  const { records } = clinic().account(username).patient;
  const received = Object.keys(records).filter((path) => path.includes('/general-task/'));
  expect(received).toHaveLength(1);
  expect(phone().state().tasks.completedGeneralPatientTasks.has('task-3')).toBe(true);
});

test('reminders of exercises, until the task leaves the plan', async () => {
  const days = DayOfWeek.values();
  await remind({ time: LocalTime.of(7), days });
  const schedules = await remind(
    { time: LocalTime.of(8), days },
    { time: LocalTime.of(18), days: days.slice(0, 2) },
  );
  expect(schedules.map(({ notificationSchedule: { when } }) => when.toString())).toEqual([
    '08:00',
    '18:00',
    '18:00',
  ]);
  const titles = () =>
    [...notifications.waiting.values()].map(({ notification }) => notification.title);
  expect(titles()).toEqual(Array.from({ length: 3 }, () => 'Exercises - Your exercises'));

  setByClinic({ patientTasks: undefined });
  await check();
  await phone().pass(1);
  expect(titles()).toEqual([]);
  const { database } = phone();
  expect(database.objects(StoredNotificationSchedule)).toEqual([]);
  expect(database.objects(StoredSnoozedScheduledNotification)).toEqual([]);
});
