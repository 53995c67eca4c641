import { next } from './next';
import { schemaVersion37 } from './version-37';

export const schemaVersion38 = next(schemaVersion37, {
  realmTask: { name: 'RealmTask', embedded: true, properties: { type: 'string', json: 'string' } },
  realmPatientTask: {
    name: 'RealmPatientTask',
    primaryKey: 'id',
    properties: {
      id: 'string',
      displayName: 'string',
      instructions: 'string?',
      whenCreated: 'string',
      repeat: 'RealmRepeat?',
      task: 'RealmTask',
      clinicallyArchived: 'RealmPatientTaskClinicallyArchived?',
    },
  },
  realmPatientTaskClinicallyArchived: {
    name: 'RealmPatientTaskClinicallyArchived',
    embedded: true,
    properties: { archivedBy: 'RealmPersonIdentity', whenArchived: 'string', reason: 'string?' },
  },
  realmPatientPlan: {
    name: 'RealmPatientPlan',
    properties: {
      whenUpdated: 'string?',
      carePlan: 'RealmCarePlan?',
      currentPatientTasks: 'RealmPatientTask[]',
      archivedPatientTasks: 'RealmPatientTask[]',
      eTag: 'string',
      whenUpdatedInApp: 'string?',
      whenViewedViaTodayCard: 'string?',
    },
  },
  realmRepeat: {
    name: 'RealmRepeat',
    embedded: true,
    properties: { numberOfTimes: 'int', frequency: 'string' },
  },
  realmPersonIdentity: {
    name: 'RealmPersonIdentity',
    embedded: true,
    properties: { name: 'string', personId: 'string' },
  },
});
