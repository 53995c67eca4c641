import { random } from '@ql/platform/random';

import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeTasks, forgetFailures, setAll } from './steps';
import { schemaVersion21 } from './version-21';

export const schemaVersion22 = next(schemaVersion21, {
  realmDiaryNotificationSchedules: {
    name: 'RealmDiaryNotificationSchedules',
    primaryKey: 'id',
    properties: { id: 'string', type: 'string', schedules: 'RealmDiaryNotificationSchedule[]' },
  },
  realmDiaryNotificationSchedule: {
    name: 'RealmDiaryNotificationSchedule',
    primaryKey: 'id',
    properties: {
      id: 'string',
      when: 'string',
      notificationSchedule: 'RealmNotificationSchedule?',
    },
  },
});

const RETIRED_PLAN = 'WXL-PELVIC-DURADU-PROSTATE-CANCER-INTRODUCTION';

interface Task {
  readonly type: string;
  readonly assessmentType?: string;
}

function withAlternatives(task: Task): object {
  if (task.type !== 'ASSESSMENT:TAKE') return task;
  const { assessmentType, ...rest } = task;
  const types = assessmentType === 'PHQ-8' ? ['PHQ-9', 'PHQ-8'] : [assessmentType];
  return { ...rest, assessmentTypes: types };
}

interface Diary {
  readonly type: string;
  readonly startDate: string;
}

/** A type has one set of reminders, however many diaries of it are running. */
function createReminders(now: Migration) {
  for (const { type, startDate } of now.objects<Diary>('RealmDiary', { distinct: 'type' })) {
    const notificationSchedule = {
      id: random.uuid(),
      type: 'Diary',
      start: `${startDate}T09:15`,
      frequency: 'P1D',
      route: 'External',
      userDismissible: true,
      actionURL: `diaries/${type}/open`,
    };
    const schedule = { id: random.uuid(), when: '09:15', notificationSchedule };
    const schedules = { id: random.uuid(), type, schedules: [schedule] };
    now.create('RealmDiaryNotificationSchedules', schedules);
  }
}

export const schemaVersion22MigrationFunction: MigrationFunction = (_, now) => {
  setAll(
    now,
    'RealmProgrammePlan',
    { shouldBeCompletedAtLeastOnce: false },
    { id: 'MORVA-WXL-CORONAVIRUS-INTRODUCTION-TO-LONG-COVID' },
  );
  changeTasks(now, withAlternatives, { id: 'MORVA-WXL-CORONAVIRUS-ASSESSMENT' });
  createReminders(now);
  forgetFailures(now, { abandoned: true });
  now.delete(now.unlinked('RealmStatusCodeErrorCount'));
  // Whoever has started the retired plan keeps it.
  const unusedPlans = now.unlinked<{ id: string }>('RealmProgrammePlan');
  now.delete(unusedPlans.filter(({ id }) => id === RETIRED_PLAN));
};
