import { IllegalArgumentError } from '@ql/core/errors';
import {
  getProgrammeStatus,
  type Programme,
  type ProgrammeTaskRecord,
} from '@ql/domain/programmes';

import { path, utcInstantText, type PlatformClient } from '../requests';

interface ProgrammeTaskDone {
  readonly task: ProgrammeTaskRecord;
  readonly programme: Programme;
}

const pathOf = ({ id }: Programme, patient: string) => path`/patients/${patient}/programmes/${id}`;

const pathOfTasks = ({ programme }: ProgrammeTaskDone, patient: string) =>
  path`${pathOf(programme, patient)}/tasks`;

function whenEnded(programme: Programme, status: 'Finished' | 'Abandoned'): string {
  const { id, whenFinishedOrAbandoned } = programme;
  if (!whenFinishedOrAbandoned || getProgrammeStatus(programme) !== status) {
    throw new IllegalArgumentError(`Programme is not ${status.toLowerCase()}. ${id}`);
  }
  return utcInstantText(whenFinishedOrAbandoned);
}

export const programmesClient = ({ records }: PlatformClient) => ({
  recordProgrammeStarted: records(
    'POST',
    (_, patient) => path`/patients/${patient}/programmes`,
    ({ id, plan, whenStarted }: Programme) => ({
      id,
      planId: plan.id,
      whenStarted: utcInstantText(whenStarted),
    }),
  ),

  recordProgrammeTaskCompleted: records('POST', pathOfTasks, ({ task }) => ({
    taskId: task.task.id,
    whenCompleted: utcInstantText(task.when),
  })),

  recordProgrammeTaskSkipped: records('POST', pathOfTasks, ({ task }) => ({
    taskId: task.task.id,
    whenSkipped: utcInstantText(task.when),
  })),

  recordProgrammeFinished: records('PATCH', pathOf, (programme) => ({
    whenFinished: whenEnded(programme, 'Finished'),
  })),

  recordProgrammeAbandoned: records('PATCH', pathOf, (programme) => ({
    whenAbandoned: whenEnded(programme, 'Abandoned'),
    abandonedReason: programme.abandonmentReason?.propName,
  })),
});
