import { Clock, Instant, LocalDate, LocalTime, ZonedDateTime, ZoneId } from '@ql/core/dates';
import {
  createDailyExercisePlan,
  registerDailyExercisePlanType,
  type BEPDayRecord,
  type DailyExercisePlanSessionSchedules,
  type DailyExercisePlanType,
} from '@ql/domain/exercises';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import {
  StoredBEPDayRecord,
  StoredDailyExercisePlan,
  StoredDailyExercisePlanSessionSchedules,
  StoredExerciseSession,
} from '.';

const type: DailyExercisePlanType = {
  key: 'PELVIC',
  urlSlug: 'pelvic',
  exerciseTypes: [],
  defaultNumberOfSessions: 3,
  defaultExerciseSessionSchedules: new Map(),
};
registerDailyExercisePlanType(type);

const when = ZonedDateTime.parse('1970-01-01T01:00:02.500+01:00[Europe/Paris]');
const setOf = (id: string, numberOfReps: number) => ({
  id,
  numberOfReps,
  exercise: { key: 'SQUEEZE', seconds: 5 },
});
const plan = createDailyExercisePlan({
  type,
  effectiveFrom: when,
  numberOfSessions: 3,
  exerciseSets: [setOf('three', 3), setOf('none', 0), setOf('five', 5)],
});

test('a session with its plan', async () => {
  const session = {
    id: 'session',
    whenCompleted: when,
    exercisePlan: plan,
    completedExerciseSets: plan.exerciseSetsToBePerformed,
    note: '',
  };
  expect(await afterRestart(StoredExerciseSession, session)).toEqual(session);
  const row = StoredDailyExercisePlan.from(plan);
  expect(row.exerciseSets.map(({ id }) => id)).toEqual(['three', 'five', 'none']);
  expect(row.effectiveFrom_asEpochMillisForQueries).toBe(2500);
});

test('the times of the sessions, and how many they are', async () => {
  const schedules: DailyExercisePlanSessionSchedules = {
    id: 'schedules',
    plan,
    sessionSchedules: [{ id: 'noon', when: LocalTime.NOON, userWantsNotification: false }],
    userWantsNotifications: false,
    userWantsRepeatNotifications: true,
    updatedAt: when,
  };
  const clock = Clock.fixed(Instant.EPOCH, ZoneId.UTC);
  const record = StoredDailyExercisePlanSessionSchedules;
  expect(await afterRestart(record, schedules, clock)).toEqual(schedules);
  expect(record.from(schedules).numberOfSessions).toBe(1);
});

test('the exercises of a day before 1970', async () => {
  const dayRecord: BEPDayRecord = {
    patientTask: { id: 'T1', displayName: 'Move', whenCreated: when, task: { type: 'general' } },
    day: LocalDate.parse('1969-12-31'),
    exerciseRecords: [{ id: 'exercise', exerciseIndex: 1, whenRecorded: when }],
  };
  expect(await afterRestart(StoredBEPDayRecord, dayRecord)).toEqual(dayRecord);
  expect(StoredBEPDayRecord.from(dayRecord).id).toBe('T1::-1');
});
