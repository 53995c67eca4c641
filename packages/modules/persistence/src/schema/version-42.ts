import { random } from '@ql/platform/random';

import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { currentTime, queue } from './steps';
import { schemaVersion41 } from './version-41';

export const schemaVersion42 = next(schemaVersion41, {
  realmPatientPlan: { add: { whenAcknowledged: 'string?' }, remove: ['whenViewedViaTodayCard'] },
  realmPatientTaskNotificationSchedule: {
    name: 'RealmPatientTaskNotificationSchedule',
    primaryKey: 'id',
    properties: {
      id: 'string',
      patientTask: 'RealmPatientTask',
      notificationSchedule: 'RealmNotificationSchedule',
    },
  },
  realmFrequency: {
    name: 'RealmFrequency',
    embedded: true,
    properties: { type: 'string', json: 'string' },
  },
  realmPatientTask: { add: { suggestedFrequency: 'RealmFrequency?' }, remove: ['repeat'] },
  realmRepeat: null,
  realmBEPDayRecordExercise: { primaryKey: 'id', embedded: false, add: { id: 'string' } },
});

function queueAll(now: Migration, itemType: string, localIds: readonly string[]) {
  for (const localId of localIds) queue(now, { itemType, localId, whenCreated: currentTime() });
}

export const schemaVersion42MigrationFunction: MigrationFunction = (old, now) => {
  for (const plan of old.objects<{ whenViewedViaTodayCard: string | null }>('RealmPatientPlan')) {
    // Without its tag the plan is loaded whole: no phone knows how often its tasks are suggested.
    now.update(plan, { whenAcknowledged: plan.whenViewedViaTodayCard, eTag: '' });
  }
  const exercises = now.objects<object>('RealmBEPDayRecordExercise').map((exercise) => {
    const id = random.uuid();
    now.update(exercise, { id });
    return id;
  });
  queueAll(now, 'BEPDayRecordExercise', exercises);
  for (const itemType of ['CompletedGeneralPatientTask', 'CompletedReadContentPatientTask']) {
    const tasks = now.objects<{ patientTaskId: string }>(`Realm${itemType}`);
    queueAll(
      now,
      itemType,
      tasks.map(({ patientTaskId }) => patientTaskId),
    );
  }
};
