import { dailyExercisePlanApiSerialiser } from '@ql/api/exercises';
import * as samples from '@ql/api/samples';
import type { Clinic } from '@ql/clinic';
import { Clock, ZonedDateTime } from '@ql/core/dates';
import { createDailyExercisePlan } from '@ql/domain/exercises';
import { Synchronisation, SyncItemType } from '@ql/domain/outbox';
import {
  RealmDailyExercisePlan,
  RealmDailyExercisePlanSessionSchedules,
  RealmExerciseSession,
} from '@ql/persistence/exercises';
import { recordForPlatform, RealmSynchronisation } from '@ql/persistence/outbox';
import { files } from '@ql/platform/files';
import { reporting } from '@ql/platform/reporting/memory';
import { appInfoActions } from '@ql/state/app-info';
import { expect, vi } from 'vitest';

import type { TestPhone } from '../testing';
import { recordingOf } from './every-kind';
import { test } from './test-with-phone';

const DAY = 24 * 60 * 60 * 1000;

const when = ZonedDateTime.parse('2025-01-01T00:00Z');

const sentTo = ({ journal }: Clinic, end: string) =>
  journal.filter(({ method, path }) => method !== 'GET' && path.endsWith(end));

function queue({ realm }: TestPhone, itemType: SyncItemType, localId: string) {
  recordForPlatform(realm, Clock.systemUTC(), (add) => add(itemType, localId));
}

const rowOf = ({ realm }: TestPhone, itemType: SyncItemType) =>
  realm.objects(RealmSynchronisation, { where: { itemType: itemType.propName } })[0];

const reported = () => reporting.reports.map(({ error }) => error.message);

test('the clinic hears of an empty outbox after each login and record, and once a day', async ({
  clinic,
  phone,
}) => {
  const reports = () => sentTo(clinic, '/synchronisation').length;
  await phone.pass(10);
  expect(reports()).toBe(1);
  recordingOf('Flare').record(phone.realm);
  await phone.pass(10);
  expect(reports()).toBe(2);

  phone.dispatch(appInfoActions.toggleFeatureFlag('platformPing'));
  recordingOf('Flare').record(phone.realm);
  await phone.pass(10);
  expect(reports()).toBe(2);

  phone.dispatch(appInfoActions.toggleFeatureFlag('platformPing'));
  vi.setSystemTime(Date.now() + DAY);
  await phone.pass(10);
  expect(reports()).toBe(3);
});

test('records that went to another patient are told to the platform, once', async ({
  clinic,
  phone,
}) => {
  const own = `/patients/${phone.state().user?.patient.identity.personId}/flares/1`;
  const locations = [own, '/patients/another/flares/2', '/Patients/another', undefined];
  phone.realm.write(() => {
    for (const [id, location] of locations.entries()) {
      const item = new Synchronisation(SyncItemType.Flare, `${id}`, when, {
        completed: when,
        location,
      });
      phone.realm.create(
        RealmSynchronisation,
        RealmSynchronisation.createUnmanagedObject({ id, item }),
      );
    }
  });
  clinic.faults.push({ path: '*/report', status: 500, times: 2 });
  queue(phone, SyncItemType.SyncVerification, 'verification');
  await phone.pass(4);
  expect(reported()).not.toContain('Sync verification has been reported');
  await phone.pass(4);
  expect(reported().filter((text) => text === 'Sync verification has been reported')).toHaveLength(
    1,
  );
  expect(sentTo(clinic, '/report').at(-1)?.body).toEqual({
    type: 'Sync verification report',
    report: {
      corruptedSyncItemLocations: ['/patients/another/flares/2'],
      countOfSyncItemsWithoutPatientId: 2,
    },
  });
});

test('without such records the verification is done at once', async ({ clinic, phone }) => {
  queue(phone, SyncItemType.SyncVerification, 'verification');
  await phone.pass(3);
  expect(rowOf(phone, SyncItemType.SyncVerification)).toMatchObject({ synced: true });
  expect(sentTo(clinic, '/report')).toEqual([]);
  expect(reported()).toEqual([]);
});

test.for([
  [2, 'platform-plan', 0],
  [3, 'local-plan', 1],
] as const)(
  'a migrated plan of %i sessions goes on as %s when the platform has one of 2',
  async ([numberOfSessions, id, requests], { clinic, phone }) => {
    const { realm } = phone;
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
    const body = dailyExercisePlanApiSerialiser({
      ...planOf('platform', 2),
      effectiveFrom: samples.when,
    });
    clinic.faults.push({ method: 'GET', path: '*/knee/daily-plan', status: 200, body });
    realm.write(() => {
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
      realm.create(
        RealmExerciseSession,
        RealmExerciseSession.createUnmanagedObject(session),
        'update',
      );
      realm.create(
        RealmDailyExercisePlanSessionSchedules,
        RealmDailyExercisePlanSessionSchedules.createUnmanagedObject(schedules),
        'update',
      );
    });
    queue(phone, SyncItemType.PinchlyMigratedDailyExercisePlan, plan.id);
    await phone.pass(3);

    expect(sentTo(clinic, '/daily-plan')).toHaveLength(requests);
    expect(realm.objects(RealmDailyExercisePlan)).toMatchObject([{ id, effectiveFrom: `${when}` }]);
    expect(realm.objects(RealmDailyExercisePlanSessionSchedules)).toMatchObject([{ plan: { id } }]);
    expect(realm.objects(RealmExerciseSession)).toMatchObject([
      { exercisePlan: { id }, completedExerciseSets: [{ id: id.replace('plan', 'set') }] },
    ]);
  },
);

test('a backup is sent with its type; one of another type is given up', async ({
  clinic,
  phone,
}) => {
  for (const name of ['pinchly/old.json', 'pinchly/old.txt']) {
    await files.writeText(`${files.documents}/${name}`, '{}');
    queue(phone, SyncItemType.PinchlyMigrationBackupFile, name);
  }
  await phone.pass(9);
  expect(sentTo(clinic, '/backup')).toMatchObject([
    { body: { file: { name: 'old.json', type: 'application/json' } } },
  ]);
  expect(phone.realm.objects(RealmSynchronisation)).toMatchObject([
    { synced: true },
    {
      abandoned: true,
      lastErrorMessage:
        'IllegalStateError: Unexpected file type found in the backup upload folder. old.txt',
    },
  ]);
  expect(reporting.reports[0]).toMatchObject({ tags: { migration: 'basic' } });
});
