import { dailyExercisePlanPayload } from '@ql/api/exercises';
import * as samples from '@ql/api/samples';
import { Clock, ZonedDateTime } from '@ql/core/dates';
import { createDailyExercisePlan } from '@ql/domain/exercises';
import { Synchronisation, SyncItemType } from '@ql/domain/outbox';
import {
  StoredDailyExercisePlan,
  StoredDailyExercisePlanSessionSchedules,
  StoredExerciseSession,
} from '@ql/persistence/exercises';
import { recordForPlatform, StoredSynchronisation } from '@ql/persistence/outbox';
import { alert } from '@ql/platform/dialogs/memory';
import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { appInfoActions } from '@ql/state/app-info';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test, vi } from 'vitest';

import { phoneOfEachTest } from '../testing';
import { recordingOf } from '../testing/every-kind';

const DAY = 24 * 60 * 60 * 1000;

const when = ZonedDateTime.parse('2025-01-01T00:00Z');

const { clinic, phone } = phoneOfEachTest('everything@example.org');

const rows = () => phone().database.objects(StoredSynchronisation);
const sentTo = (end: string) =>
  clinic().journal.filter(({ method, path }) => method !== 'GET' && path.endsWith(end));

const queue = (itemType: SyncItemType, localId: string) =>
  recordForPlatform(phone().database, Clock.systemUTC(), (add) => add(itemType, localId));

const reported = () => reporting.reports.map(({ error }) => error.message);

test('the clinic hears of an empty outbox after each login and record, and once a day', async () => {
  const { database, dispatch, pass } = phone();
  const reports = () => sentTo('/synchronisation').length;
  await pass(10);
  expect(reports()).toBe(1);
  recordingOf('Flare').record(database);
  await pass(10);
  expect(reports()).toBe(2);

  dispatch(appInfoActions.toggleFeatureFlag('platformPing'));
  recordingOf('Flare').record(database);
  await pass(10);
  expect(reports()).toBe(2);

  dispatch(appInfoActions.toggleFeatureFlag('platformPing'));
  clinic().faults.push({ path: '*/synchronisation', status: 500, times: 1 });
  vi.setSystemTime(Date.now() + DAY);
  await pass(10);
  expect(reports()).toBe(3);
  expect(alert.shown).toEqual([]);

  clinic().faults.push({ path: '/api/token', status: 500, times: 1 });
  dispatch(authenticationActions.automaticLogin.request());
  await pass(70);
  expect(reports()).toBe(4);
});

test('records that went to another patient are told to the platform, once', async () => {
  const { database, state, pass } = phone();
  const own = `/patients/${state().user?.patient.identity.personId}/flares/1`;
  const locations = [own, '/patients/another/flares/2', '/Patients/another', undefined];
  database.write(() => {
    for (const [id, location] of locations.entries()) {
      const item = new Synchronisation(SyncItemType.Flare, `${id}`, when, {
        completed: when,
        location,
      });
      database.create(StoredSynchronisation, StoredSynchronisation.from({ id, item }));
    }
  });
  clinic().faults.push({ path: '*/report', status: 500, times: 2 });
  queue(SyncItemType.SyncVerification, 'verification');
  await pass(4);
  expect(reported()).not.toContain('Sync verification has been reported');
  await pass(4);
  expect(reported().filter((text) => text === 'Sync verification has been reported')).toHaveLength(
    1,
  );
  expect(sentTo('/report').at(-1)?.body).toEqual({
    type: 'Sync verification report',
    report: {
      corruptedSyncItemLocations: ['/patients/another/flares/2'],
      countOfSyncItemsWithoutPatientId: 2,
    },
  });
});

test('without such records the verification is done at once', async () => {
  const { pass } = phone();
  queue(SyncItemType.SyncVerification, 'verification');
  await pass(3);
  expect(rows()).toMatchObject([{ synced: true }]);
  expect(sentTo('/report')).toEqual([]);
  expect(reported()).toEqual([]);
});

test.each([
  [2, 'platform-plan', 0],
  [3, 'local-plan', 1],
] as const)(
  'a migrated plan of %i sessions goes on as %s when the platform has one of 2',
  async (numberOfSessions, id, requests) => {
    const { database, pass } = phone();
    const planOf = (name: string, sessions: number) =>
      createDailyExercisePlan({
        id: `${name}-plan`,
        type: samples.exercisePlan.type,
        effectiveFrom: when,
        numberOfSessions: sessions,
        exerciseSets: [
          { id: `${name}-set`, numberOfReps: 10, exercise: { key: 'STRETCH', seconds: 30 } },
        ],
      });
    const plan = planOf('local', numberOfSessions);
    const body = dailyExercisePlanPayload({
      ...planOf('platform', 2),
      effectiveFrom: samples.when,
    });
    clinic().faults.push({ method: 'GET', path: '*/knee/daily-plan', status: 200, body });
    database.write(() => {
      const session = {
        id: 'session',
        whenCompleted: when,
        exercisePlan: plan,
        completedExerciseSets: plan.exerciseSetsToBePerformed,
      };
      const schedules = {
        id: 'schedules',
        plan,
        sessionSchedules: [],
        userWantsNotifications: false,
        userWantsRepeatNotifications: false,
        updatedAt: when,
      };
      database.create(StoredExerciseSession, StoredExerciseSession.from(session), 'update');
      database.create(
        StoredDailyExercisePlanSessionSchedules,
        StoredDailyExercisePlanSessionSchedules.from(schedules),
        'update',
      );
    });
    queue(SyncItemType.PinchlyMigratedDailyExercisePlan, plan.id);
    await pass(3);

    expect(sentTo('/daily-plan')).toHaveLength(requests);
    expect(database.objects(StoredDailyExercisePlan)).toMatchObject([
      { id, effectiveFrom: when.toString() },
    ]);
    expect(database.objects(StoredDailyExercisePlanSessionSchedules)).toMatchObject([
      { plan: { id } },
    ]);
    expect(database.objects(StoredExerciseSession)).toMatchObject([
      { exercisePlan: { id }, completedExerciseSets: [{ id: id.replace('plan', 'set') }] },
    ]);
  },
);

test('a backup is sent with its type; one of another type is given up', async () => {
  const { pass } = phone();
  for (const name of ['pinchly/old.json', 'pinchly/old.txt']) {
    await files.writeText(`${files.documents}/${name}`, '{}');
    queue(SyncItemType.PinchlyMigrationBackupFile, name);
  }
  await pass(9);
  expect(sentTo('/backup')).toMatchObject([
    { body: { file: { name: 'old.json', type: 'application/json' } } },
  ]);
  expect(rows()).toMatchObject([
    { synced: true },
    {
      abandoned: true,
      lastErrorMessage:
        'IllegalStateError: Unexpected file type found in the backup upload folder. old.txt',
    },
  ]);
  expect(reporting.reports[0]).toMatchObject({ tags: { migration: 'basic' } });
});
