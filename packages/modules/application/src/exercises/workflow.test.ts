import { dailyExercisePlanPayload } from '@ql/api/exercises';
import { boundClock } from '@ql/core/container';
import { LocalDate, LocalTime, ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  createDailyExercisePlan,
  registerDailyExercisePlanType,
  registerExerciseSerialisationConfig,
  type DailyExercisePlanSessionSchedules,
  type DailyExercisePlanType,
  type ExerciseType,
} from '@ql/domain/exercises';
import { StoredDailyExercisePlan } from '@ql/persistence/exercises';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { analytics } from '@ql/platform/analytics/memory';
import { notifications } from '@ql/platform/notifications/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { exercisesActions, exerciseSessionSummaryByDaySelector } from '@ql/state/exercises';
import { authenticationActions } from '@ql/state/sign-in';
import { beforeEach, expect, test, vi } from 'vitest';

import { damageReminders, phoneOfEachTest } from '../testing';

const exerciseType = (key: string): ExerciseType => ({
  key,
  validateSet: ({ numberOfReps }) => ({ isValid: numberOfReps < 100, errors: ['Too many'] }),
  standard: {
    defaultResponses: new Map(),
    createExerciseSetFromResponses: () => ({ id: key, numberOfReps: 5, exercise: { key } }),
  },
});

const sessionTimes = (...times: readonly LocalTime[]): DailyExercisePlanSessionSchedules => ({
  id: 'default',
  sessionSchedules: times.map((when, place) => ({
    id: `${place}`,
    when,
    userWantsNotification: true,
  })),
  userWantsNotifications: false,
  userWantsRepeatNotifications: false,
  updatedAt: ZonedDateTime.parse('2025-01-01T00:00Z'),
});

const [MORNING, EVENING] = [LocalTime.of(9), LocalTime.of(18)];

const hands: DailyExercisePlanType = {
  key: 'HANDS',
  urlSlug: 'hands',
  exerciseTypes: ['FIST', 'SPREAD'].map(exerciseType),
  defaultNumberOfSessions: 2,
  defaultExerciseSessionSchedules: new Map([[2, sessionTimes(MORNING, EVENING)]]),
};
registerDailyExercisePlanType(hands);
for (const exerciseIdentifier of ['FIST', 'SPREAD', 'JUMP']) {
  registerExerciseSerialisationConfig(exerciseIdentifier, {
    exerciseIdentifier,
    settingKeyToApiKey: new Map(),
    settingValueToApiValue: new Map(),
    apiKeyToSettingKey: new Map(),
    apiValueToSettingValue: new Map(),
  });
}

const USERNAME = 'everything@example.org';
const { clinic, phone, restart } = phoneOfEachTest(USERNAME);

beforeEach(async () => {
  await notifications.clear();
  analytics.events.length = 0;
  reporting.reports.length = 0;
});

const waitForNoonTomorrow = () => vi.setSystemTime(new Date().setHours(36, 0, 0, 0));

const exercises = () => phone().state().exercises;
const activePlan = () => throwIfUndefined(exercises().active?.get('HANDS'));
const reports = () => reporting.reports.map(({ error }) => error.message);
const queued = () =>
  phone()
    .database.objects(StoredSynchronisation)
    .map(({ itemType }) => itemType);
const events = () =>
  analytics.events.map(({ name }) => name).filter((name) => name.startsWith('exercises_'));

async function complete(...keys: readonly string[]) {
  const exercisePlan = activePlan();
  const completedExerciseSets = exercisePlan.exerciseSetsToBePerformed.filter(({ exercise }) =>
    keys.includes(exercise.key),
  );
  const { request } = exercisesActions.saveExerciseSession;
  phone().dispatch(request({ exercisePlan, completedExerciseSets }));
  await phone().settle();
}

async function choose(changes: Partial<DailyExercisePlanSessionSchedules>) {
  const plan = activePlan();
  const before = throwIfUndefined(exercises().activeSessionSchedules?.get('HANDS')?.get(2));
  phone().dispatch(
    exercisesActions.saveDailyActiveExercisePlanAndSessionSchedules.request({
      dailyExercisePlan: plan,
      planSessionSchedules: { ...before, plan, ...changes },
    }),
  );
  await phone().pass(1);
}

const planOf = (...keys: readonly string[]) =>
  createDailyExercisePlan({
    id: 'of the clinic',
    type: hands,
    effectiveFrom: ZonedDateTime.parse('2025-01-01T00:00Z'),
    numberOfSessions: 3,
    exerciseSets: keys.map((key) => ({ id: key, numberOfReps: 7, exercise: { key } })),
  });

test.each([
  ['a plan', 200, planOf('FIST'), 3, 0, []],
  ['nothing', 404, undefined, 2, 1, []],
  [
    'an unknown exercise',
    200,
    planOf('JUMP'),
    2,
    1,
    ['Invalid daily exercise plan detected, so rejected it.'],
  ],
  ['an error', 500, undefined, undefined, 0, ['Not accepted']],
])('the clinic has %s', async (_, status, plan, sessions, rows, errors) => {
  const { database, dispatch, pass, signIn } = phone();
  await pass(30);
  database.write(() => {
    for (const type of [StoredDailyExercisePlan, StoredSynchronisation]) {
      database.delete(database.objects<object>(type));
    }
  });
  dispatch(authenticationActions.logout.request());
  const body = plan && dailyExercisePlanPayload(plan);
  clinic().faults.push({
    method: 'GET',
    path: '*/hands/daily-plan',
    status,
    ...(body && { body }),
  });
  await signIn(USERNAME);
  expect(exercises().active?.get('HANDS')?.numberOfSessions).toBe(sessions);
  expect(queued()).toHaveLength(rows);
  expect(reports()).toEqual(errors);
});

test('a session counts for its day, and no trouble afterwards makes it a failure', async () => {
  const { database, state, dispatch, settle } = phone();
  waitForNoonTomorrow();
  const full = vi.spyOn(database, 'write').mockImplementationOnce(() => {
    throw new Error('database or disk is full');
  });
  await complete('FIST');
  full.mockRestore();
  expect(exercises().sessionHistory).toEqual([]);

  await complete('FIST', 'SPREAD');
  await complete('FIST');
  const today = LocalDate.now(boundClock());
  expect(exerciseSessionSummaryByDaySelector(state(), 'HANDS', today)).toMatchObject({
    plannedSessions: 2,
    completedFullSessions: 1,
    adherence: 0.5,
    summaryPerExerciseType: new Map([
      ['FIST', { completedSets: 2, adherence: 1 }],
      ['SPREAD', { completedSets: 1, adherence: 0.5 }],
    ]),
    isPlanChangeDay: false,
    hasHitDailyTarget: false,
  });
  expect(queued()).toEqual(['DailyExercisePlan', 'ExerciseSession', 'ExerciseSession']);
  expect(events()).toHaveLength(5);

  const failures = reports().length;
  const set = { id: 'hop', numberOfReps: 1, exercise: { key: 'HOP' } };
  const { request } = exercisesActions.saveExerciseSession;
  dispatch(request({ exercisePlan: activePlan(), completedExerciseSets: [set] }));
  await settle();
  expect(exercises().sessionHistory).toHaveLength(3);
  expect(reports().slice(failures)).toEqual(['HOP is not in the plan']);
});

test('reminders come once or three times, and from tomorrow on for a session that is done', async () => {
  const times = () =>
    [...notifications.waiting.values()]
      .map(({ notification, trigger }) => {
        const day = trigger.timestamp > new Date().setHours(24, 0, 0, 0) ? 'tomorrow' : 'today';
        return `${day} ${notification.id.split('::')[1]}`;
      })
      .toSorted();
  waitForNoonTomorrow();
  await choose({ userWantsNotifications: true });
  expect(times()).toEqual(['today 18:00', 'tomorrow 09:00']);
  await choose({});
  expect(events()).toEqual(['exercises_ExerciseSchedulesUpdated']);

  const evening = [...notifications.waiting.keys()].find((id) => id.endsWith('18:00'));
  notifications.deliver(throwIfUndefined(evening));
  await complete('FIST', 'SPREAD');
  await phone().pass(1);
  expect(notifications.shown.size).toBe(1);
  await complete('FIST', 'SPREAD');
  await phone().pass(1);
  expect(notifications.shown.size).toBe(0);
  expect(times()).toEqual(['tomorrow 09:00', 'tomorrow 18:00']);
  expect(reports()).toEqual([]);

  await choose({
    userWantsRepeatNotifications: true,
    sessionSchedules: sessionTimes(EVENING).sessionSchedules,
  });
  expect(times()).toEqual(['tomorrow 18:00', 'tomorrow 18:20', 'tomorrow 18:40']);
});

test('a reminder that can’t be read leaves the times as they are, and is made anew', async () => {
  await choose({ userWantsNotifications: true });
  const { size } = notifications.waiting;
  damageReminders(phone().database);
  await notifications.clear();
  await restart();
  await phone().pass(1);
  expect(size).toBeGreaterThan(0);
  expect(notifications.waiting.size).toBe(size);
});
