import type { View } from '../database/database';
import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeProductOptions, setAll } from './steps';
import { schemaVersion18 } from './version-18';

export const schemaVersion19 = next(schemaVersion18, {
  realmMedicationScheduledAdministrations: { add: { times: 'string[]' } },
  realmTrackingDiary: {
    name: 'RealmTrackingDiary',
    primaryKey: 'id',
    properties: {
      id: 'string',
      type: 'string',
      whenStarted: 'string',
      whenCreated: 'string',
      latestKnownPlatformUpdateNumber: 'int?',
      plans: 'RealmWeeklyTrackingPlan[]',
    },
  },
  realmTrackingDiaryEntry: {
    name: 'RealmTrackingDiaryEntry',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenCreated: 'string',
      createdByPersonId: 'string',
      createdByName: 'string',
      trackingDiary: 'RealmTrackingDiary',
      type: 'string',
      revisions: 'RealmTrackingDiaryEntryRevision[]',
      latestRevisionWhen_asEpochMillisForQueries: 'int',
      whenRemoved: 'string?',
      removedByPersonId: 'string?',
      removedByName: 'string?',
    },
  },
  realmTrackingDiaryEntryRevision: {
    name: 'RealmTrackingDiaryEntryRevision',
    primaryKey: 'id',
    properties: {
      id: 'string',
      when: 'string',
      responses: 'string',
      whenCreated: 'string',
      createdByPersonId: 'string',
      createdByName: 'string',
    },
  },
  realmWeeklyTrackingPlan: {
    name: 'RealmWeeklyTrackingPlan',
    primaryKey: 'id',
    properties: {
      id: 'string',
      effectiveFrom: 'string',
      whenCreated: 'string',
      plannedDays: 'string[]',
      plannedTime: 'string',
      notes: 'string?',
      notificationSchedules: 'RealmNotificationSchedule[]',
    },
  },
  realmExerciseSet: {
    name: 'RealmExerciseSet',
    primaryKey: 'id',
    properties: { id: 'string', numberOfReps: 'int', exercise: 'string' },
  },
  realmDailyExercisePlan: {
    name: 'RealmDailyExercisePlan',
    primaryKey: 'id',
    properties: {
      id: 'string',
      type: 'string',
      effectiveFrom: 'string',
      effectiveFrom_asEpochMillisForQueries: 'int',
      numberOfSessions: 'int',
      exerciseSets: 'RealmExerciseSet[]',
    },
  },
  realmExerciseSession: {
    name: 'RealmExerciseSession',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenCompleted: 'string',
      exercisePlan: 'RealmDailyExercisePlan',
      completedExerciseSets: 'RealmExerciseSet[]',
      note: 'string?',
    },
  },
  realmExerciseSessionSchedule: {
    name: 'RealmExerciseSessionSchedule',
    primaryKey: 'id',
    properties: {
      id: 'string',
      when: 'string',
      userWantsNotification: 'bool',
      notificationSchedule: 'RealmNotificationSchedule?',
    },
  },
  realmDailyExercisePlanSessionSchedules: {
    name: 'RealmDailyExercisePlanSessionSchedules',
    primaryKey: 'id',
    properties: {
      id: 'string',
      plan: 'RealmDailyExercisePlan',
      sessionSchedules: 'RealmExerciseSessionSchedule[]',
      numberOfSessions: 'int',
      userWantsNotifications: 'bool',
      updatedAt: 'string',
      updatedAt_asEpochMillisForQueries: 'int',
    },
  },
  realmPatient: {
    name: 'RealmPatient',
    primaryKey: 'personId',
    properties: {
      personId: 'string',
      personName: 'string',
      clinic: 'RealmClinic',
      whenDischarged: 'string?',
    },
  },
  realmCarer: {
    name: 'RealmCarer',
    properties: { personId: 'string', personName: 'string', isPrimary: 'bool' },
  },
  realmUser: {
    primaryKey: 'quarroUserAccountId',
    add: {
      quarroUserAccountId: 'string',
      personId: 'string',
      personName: 'string',
      email: 'string',
      registrationDate: 'string',
      personGender: 'string?',
      dateOfBirth: 'string?',
      carers: 'RealmCarer[]',
      acknowledgedSafetyNotice: 'string?',
      acknowledgedDischargedNotice: 'string?',
      acknowledgedSendMessageNotice: 'string?',
      appIntroDismissedOrAcknowledged: 'string?',
    },
    remove: ['id'],
  },
  realmProgrammePlan: { add: { shouldBeCompletedAtLeastOnce: 'bool' } },
});

interface Patient {
  readonly id: string;
  readonly acknowledgedSafetyNotice: string | null;
  readonly acknowledgedDischargedNotice: string | null;
  readonly acknowledgedSendMessageNotice: string | null;
  readonly appIntroDismissedOrAcknowledged: string | null;
}

interface User {
  readonly id: string;
  readonly patient: Patient | null;
}

function movePeople(old: View, now: Migration) {
  for (const patient of old.objects<Patient>('RealmPatient')) {
    now.update(patient, { personId: patient.id, personName: 'Unknown' });
  }
  for (const user of old.objects<User>('RealmUser')) {
    const { id, patient } = user;
    if (!patient) {
      // Nothing tells which person this is. Signing in again does.
      now.delete(user);
      continue;
    }
    now.update(user, {
      quarroUserAccountId: id,
      personId: patient.id,
      personName: 'Unknown',
      email: 'unknown@example.org',
      registrationDate: '1900-01-01T00:00Z',
      acknowledgedSafetyNotice: patient.acknowledgedSafetyNotice,
      acknowledgedDischargedNotice: patient.acknowledgedDischargedNotice,
      acknowledgedSendMessageNotice: patient.acknowledgedSendMessageNotice,
      appIntroDismissedOrAcknowledged: patient.appIntroDismissedOrAcknowledged,
    });
  }
}

interface ScheduledAdministration {
  readonly times: readonly (string | null)[];
}

export const schemaVersion19MigrationFunction: MigrationFunction = (old, now) => {
  changeProductOptions(now, (options: { readonly programmes?: unknown }) => ({
    ...options,
    programmes: options.programmes || [],
  }));
  movePeople(old, now);
  setAll(
    now,
    'RealmProgrammePlan',
    { name: 'Stress and Anxiety treatment' },
    { id: 'MORVA-WXL-CORONAVIRUS-ANXIETY' },
  );
  const schedules = old.objects<ScheduledAdministration>('RealmMedicationScheduledAdministration');
  for (const schedule of schedules) {
    now.update(schedule, { times: schedule.times.filter((time) => time !== null) });
  }
};
