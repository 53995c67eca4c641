import { IllegalArgumentError } from '@ql/core/errors';
import {
  getProgrammeStatus,
  type Programme,
  type ProgrammeTaskRecord,
} from '@ql/domain/programmes';

import { utcInstantText } from '../requests';

export const newProgrammeApiSerialiser = ({ id, plan, whenStarted }: Programme) => ({
  id,
  planId: plan.id,
  whenStarted: utcInstantText(whenStarted),
});

export const completedProgrammeTaskApiSerialiser = ({ task, when }: ProgrammeTaskRecord) => ({
  taskId: task.id,
  whenCompleted: utcInstantText(when),
});

export const skippedProgrammeTaskApiSerialiser = ({ task, when }: ProgrammeTaskRecord) => ({
  taskId: task.id,
  whenSkipped: utcInstantText(when),
});

function whenEnded(programme: Programme, status: 'Finished' | 'Abandoned'): string {
  const { id, whenFinishedOrAbandoned } = programme;
  if (!whenFinishedOrAbandoned || getProgrammeStatus(programme) !== status) {
    throw new IllegalArgumentError(`Programme is not ${status.toLowerCase()}. ${id}`);
  }
  return utcInstantText(whenFinishedOrAbandoned);
}

export const finishedProgrammeApiSerialiser = (programme: Programme) => ({
  whenFinished: whenEnded(programme, 'Finished'),
});

export const abandonedProgrammeApiSerialiser = (programme: Programme) => ({
  whenAbandoned: whenEnded(programme, 'Abandoned'),
  abandonedReason: programme.abandonmentReason?.propName,
});
