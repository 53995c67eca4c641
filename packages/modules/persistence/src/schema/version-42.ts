import { next } from './next';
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
