import { ZonedDateTime } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';

import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { forgetFailures, setAll } from './steps';
import { schemaVersion23 } from './version-23';
import plans from './version-24-plans.json';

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

interface CompletedTask {
  readonly when: string;
}

const oldestFirst = (tasks: readonly CompletedTask[]) =>
  tasks
    .map((task) => ({ task, when: ZonedDateTime.parse(task.when) }))
    .toSorted((a, b) => a.when.compareTo(b.when))
    .map(({ task }) => task);

export const schemaVersion24MigrationFunction: MigrationFunction = (_, now) => {
  const programmes = now.objects<{ completedTasks: readonly CompletedTask[] }>('RealmProgramme');
  for (const programme of programmes) {
    const completedTasks = ifReadable(programme.completedTasks, oldestFirst);
    if (completedTasks) now.update(programme, { completedTasks });
  }
  for (const [id, parts] of Object.entries(plans)) {
    setAll(now, 'RealmProgrammePlan', { parts }, { id });
  }
  forgetFailures(now, { abandoned: true, itemType: 'Diary' });
};
