import { next } from './next';
import { schemaVersion17 } from './version-17';

export const schemaVersion18 = next(schemaVersion17, {
  realmProgrammeCompletedTask: {
    name: 'RealmProgrammeCompletedTask',
    properties: { taskId: 'string', when: 'string' },
  },
  realmProgrammePlan: {
    name: 'RealmProgrammePlan',
    primaryKey: 'id',
    properties: {
      id: 'string',
      name: 'string',
      strapline: 'string',
      theme: 'string?',
      parts: 'string',
      content: 'string',
    },
  },
  realmProgramme: {
    name: 'RealmProgramme',
    primaryKey: 'id',
    properties: {
      id: 'string',
      plan: 'RealmProgrammePlan',
      whenStarted: 'string',
      whenFinishedOrAbandoned: 'string?',
      completedTasks: 'RealmProgrammeCompletedTask[]',
    },
  },
});
