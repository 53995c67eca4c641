import { next } from './next';
import { schemaVersion6 } from './version-06';

export const schemaVersion7 = next(schemaVersion6, {
  realmGoal: { add: { whenDeleted: 'string?' }, remove: ['complete'] },
  realmGoalTask: { add: { whenCompleted: 'string?', whenCreated: 'string' }, remove: ['complete'] },
});
