import { Duration, Period, type ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import { assessmentType, type AssessmentType } from '@ql/domain/assessments';
import {
  getAllTasks,
  ProgrammeAbandonmentReason,
  type Programme,
  type ProgrammePart,
  type ProgrammePlan,
  type ProgrammeTask,
  type ProgrammeTaskRecord,
} from '@ql/domain/programmes';

import {
  bool,
  filled,
  mapped,
  optional,
  readableList,
  record,
  recordOf,
  text,
  zonedDateTime,
  type Codec,
} from '../records';

/** The members with these names are converted wherever they stand. */
const parse = (stored: string) =>
  JSON.parse(stored, (name, value) => {
    switch (name) {
      case 'approximateTimeToComplete':
        return Duration.parse(value);
      case 'assessmentTypes':
        return value.map((key: string) => assessmentType(key));
      case 'tasks':
        return value.map((task: Partial<ProgrammeTask>) => ({ canBeSkipped: false, ...task }));
      case 'width':
      case 'height':
        return Number.parseInt(value, 10);
      default:
        return value;
    }
  });

interface StoredPart extends Omit<ProgrammePart, 'taskDependencies'> {
  readonly taskDependencies?: readonly { readonly taskId: string; readonly waitTime: string }[];
}

function storeParts(parts: readonly ProgrammePart[]): string {
  const stored = parts.map(({ taskDependencies, ...part }): StoredPart => ({
    ...part,
    taskDependencies: taskDependencies?.map(({ task, waitTime }) => ({
      taskId: task.id,
      waitTime: waitTime.toString(),
    })),
  }));
  return JSON.stringify(stored, (name, value) =>
    name === 'assessmentTypes' ? value.map(({ key }: AssessmentType) => key) : value,
  );
}

function restoreParts(text: string): readonly ProgrammePart[] {
  const stored: readonly StoredPart[] = parse(text);
  const tasks = stored.flatMap((part) => part.tasks);
  return stored.map(({ taskDependencies, ...part }) => ({
    ...part,
    taskDependencies: taskDependencies?.map(({ taskId, waitTime }) => {
      const task = tasks.find(({ id }) => id === taskId);
      if (!task) throw new IllegalStateError(`Task (${taskId}) cannot be found.`);
      return { task, waitTime: Period.parse(waitTime) };
    }),
  }));
}

const parts: Codec<readonly ProgrammePart[], string> = {
  type: 'string',
  store: storeParts,
  restore: restoreParts,
};

const content: Codec<ProgrammePlan['content'], string> = {
  type: 'string',
  store: (value) => JSON.stringify(value),
  restore: parse,
};

export class StoredProgrammePlan extends recordOf<ProgrammePlan>()('realmProgrammePlan', {
  id: text,
  name: text,
  strapline: text,
  theme: optional(text),
  parts,
  content,
  shouldBeCompletedAtLeastOnce: bool,
}) {}

/** The plan of the programme knows the task. */
interface StoredTaskRecord {
  readonly id: string;
  readonly taskId: string;
  readonly when: ZonedDateTime;
}

const taskRecord = { id: text, taskId: text, when: zonedDateTime };

export class StoredProgrammeCompletedTask extends recordOf<StoredTaskRecord>()(
  'realmProgrammeCompletedTask',
  taskRecord,
) {}

export class StoredProgrammeSkippedTask extends recordOf<StoredTaskRecord>()(
  'realmProgrammeSkippedTask',
  taskRecord,
) {}

const storeTaskRecord = ({ id, task, when }: ProgrammeTaskRecord): StoredTaskRecord => ({
  id,
  taskId: task.id,
  when,
});

function restoreTaskRecords(
  records: readonly StoredTaskRecord[],
  plan: ProgrammePlan,
): readonly ProgrammeTaskRecord[] {
  const tasks = getAllTasks(plan);
  return readable(records, ({ id, taskId, when }) => {
    const task = tasks.find((each) => each.id === taskId);
    if (!task) throw new IllegalStateError(`Task could not be found for id ${taskId}`);
    return { id, task, when };
  });
}

export class StoredProgramme extends mapped<Programme>()(
  'realmProgramme',
  {
    id: text,
    plan: record(() => StoredProgrammePlan),
    whenStarted: zonedDateTime,
    whenFinishedOrAbandoned: optional(zonedDateTime),
    completedTasks: readableList(record(() => StoredProgrammeCompletedTask)),
    skippedTasks: readableList(record(() => StoredProgrammeSkippedTask)),
    abandonmentReason: filled(text),
  },
  {
    store: (programme) => ({
      ...programme,
      completedTasks: programme.completedTasks.map(storeTaskRecord),
      skippedTasks: programme.skippedTasks.map(storeTaskRecord),
      abandonmentReason: programme.abandonmentReason?.propName,
    }),
    restore: ({ abandonmentReason = '', ...programme }) => ({
      ...programme,
      completedTasks: restoreTaskRecords(programme.completedTasks, programme.plan),
      skippedTasks: restoreTaskRecords(programme.skippedTasks, programme.plan),
      abandonmentReason: ProgrammeAbandonmentReason.byPropName(abandonmentReason),
    }),
  },
) {}
