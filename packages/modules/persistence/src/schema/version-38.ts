import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeTasks, forgetStatus } from './steps';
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

interface Task {
  readonly id: string;
  readonly name: string;
  readonly canBeSkipped?: boolean;
  readonly approximateTimeToComplete?: string;
  readonly strapline?: string;
  readonly type?: string;
  readonly article?: object;
  readonly assessmentTypes?: readonly string[];
}

const reshaped = ({ type, article, assessmentTypes, ...task }: Task) => ({
  id: task.id,
  name: task.name,
  canBeSkipped: task.canBeSkipped,
  approximateTimeToComplete: task.approximateTimeToComplete,
  strapline: task.strapline,
  task:
    type === 'CONTENT:READ'
      ? { type: 'read-content', contentLocation: article }
      : { type: 'take-assessment', assessmentTypes },
});

export const schemaVersion38MigrationFunction: MigrationFunction = (_, now) => {
  const questionnaires = { abandoned: true, itemType: 'CompletedAssessment' };
  forgetStatus(now, 400, { abandoned: false }, questionnaires);
  changeTasks(now, reshaped);
};
