import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { schemaVersion6 } from './version-06';

export const schemaVersion7 = next(schemaVersion6, {
  realmGoal: { add: { whenDeleted: 'string?' }, remove: ['complete'] },
  realmGoalTask: { add: { whenCompleted: 'string?', whenCreated: 'string' }, remove: ['complete'] },
});

interface Goal {
  readonly tasks: readonly object[];
  readonly whenCreated: string;
}

export const schemaVersion7MigrationFunction: MigrationFunction = (_, now) => {
  for (const { tasks, whenCreated } of now.objects<Goal>('RealmGoal')) {
    for (const task of tasks) now.update(task, { whenCreated });
  }
};
