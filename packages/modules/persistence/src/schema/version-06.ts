import { next } from './next';
import { schemaVersion5 } from './version-05';

export const schemaVersion6 = next(schemaVersion5, {
  realmGoal: { add: { complete: 'bool', whenCompleted: 'string?' } },
  realmGoalTask: { add: { complete: 'bool' } },
});
