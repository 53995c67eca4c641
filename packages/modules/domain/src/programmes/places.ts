import { IllegalArgumentError } from '@ql/core/errors';

import type { ProgrammePart, ProgrammePlan, ProgrammeTask } from './plan';
import type { Programme, ProgrammeTaskIdentity } from './programme';
import { getProgrammeStatus } from './progress';

export const isFirstTaskInPart = ({ part, task }: ProgrammeTaskIdentity) => part.tasks[0] === task;

export const isFirstTaskInFirstPart = (identity: ProgrammeTaskIdentity) =>
  identity.programme.plan.parts[0] === identity.part && isFirstTaskInPart(identity);

export const isInLastPart = ({ programme, part }: ProgrammeTaskIdentity) =>
  programme.plan.parts.at(-1)?.id === part.id;

export function getPart(task: ProgrammeTask, plan: ProgrammePlan): ProgrammePart {
  const part = plan.parts.find(({ tasks }) => tasks.some(({ id }) => id === task.id));
  if (part) return part;
  throw new IllegalArgumentError(`Task ${task.id} does not belong to Programme Plan ${plan.id}`);
}

/** Up to the part that the patient is in. Of a programme that is done, all. */
export function getPastAndCurrentProgrammeParts(
  programme: Programme,
  next: ProgrammeTaskIdentity | undefined,
): readonly ProgrammePart[] {
  const { id, plan } = programme;
  if (!next) {
    if (getProgrammeStatus(programme) !== 'Started') return plan.parts;
    throw new IllegalArgumentError(
      `Next task to complete should be provided when the programme of id ${id} is not complete`,
    );
  }
  if (next.programme.id !== id) {
    throw new IllegalArgumentError(
      `The next task to complete with id ${next.task.id} is not in the programme with id ${id}`,
    );
  }
  return plan.parts.slice(0, plan.parts.findIndex((part) => part.id === next.part.id) + 1);
}
