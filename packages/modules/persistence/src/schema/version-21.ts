import { ifReadable } from '@ql/core/reporting';
import { random } from '@ql/platform/random';

import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { forgetStatus, queue } from './steps';
import { schemaVersion20 } from './version-20';

export const schemaVersion21 = next(schemaVersion20, {
  realmProgrammeCompletedTask: { primaryKey: 'id', add: { id: 'string' } },
});

interface Programme {
  readonly id: string;
  readonly plan: { readonly parts: string };
  readonly whenFinishedOrAbandoned: string | null;
  readonly completedTasks: readonly { readonly id: string; readonly taskId: string }[];
}

interface Part {
  readonly tasks: readonly { readonly id: string }[];
}

/** The platform accepts the end of a programme only when every task is done. */
function isFinished({ plan, whenFinishedOrAbandoned, completedTasks }: Programme): boolean {
  const parts = ifReadable(plan.parts, (text): readonly Part[] => JSON.parse(text));
  const completed = new Set(completedTasks.map(({ taskId }) => taskId));
  const tasks = parts?.flatMap((part) => part.tasks);
  return !!whenFinishedOrAbandoned && !!tasks?.every(({ id }) => completed.has(id));
}

export const schemaVersion21MigrationFunction: MigrationFunction = (_, now) => {
  forgetStatus(now, 409, { abandoned: false });
  for (const task of now.objects<object>('RealmProgrammeCompletedTask')) {
    now.update(task, { id: random.uuid() });
  }
  const programmes = now.objects<Programme>('RealmProgramme');
  const tasks = programmes.flatMap(({ completedTasks }) => completedTasks);
  const items = {
    Programme_Started: programmes,
    Programme_Task_Completed: tasks,
    Programme_Finished: programmes.filter(isFinished),
  };
  for (const [itemType, objects] of Object.entries(items)) {
    for (const { id } of objects) queue(now, { itemType, localId: id });
  }
};
