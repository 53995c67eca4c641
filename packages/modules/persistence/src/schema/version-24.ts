import { next } from './next';
import { schemaVersion23 } from './version-23';

export const schemaVersion24 = next(schemaVersion23, {
  realmProgramme: {
    add: { skippedTasks: 'RealmProgrammeSkippedTask[]', abandonmentReason: 'string?' },
  },
  realmProgrammeSkippedTask: {
    name: 'RealmProgrammeSkippedTask',
    primaryKey: 'id',
    properties: { id: 'string', taskId: 'string', when: 'string' },
  },
});
