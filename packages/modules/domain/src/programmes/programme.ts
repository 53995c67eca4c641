import type { ZonedDateTime } from '@ql/core/dates';
import { createEnum, EnumValue, type MemberOf } from '@ql/core/enumerations';
import { BaseExtendableError } from '@ql/core/errors';

import type { ProgrammePart, ProgrammePlan, ProgrammeTask } from './plan';

export const ProgrammeAbandonmentReason = createEnum('ProgrammeAbandonmentReason', {
  TOO_HARD: new EnumValue('Too hard'),
  NOT_READY_WILL_DO_LATER: new EnumValue('Not ready - will do later'),
  NO_LONGER_NEEDED: new EnumValue('Not needed anymore'),
  NOT_SUITABLE: new EnumValue('Not suitable'),
  JUST_EXPLORING: new EnumValue('Just exploring'),
  STARTED_BY_ACCIDENT: new EnumValue('Started by accident'),
  WANT_TO_RESTART: new EnumValue('Want to restart'),
  OTHER: new EnumValue('Other'),
});
export type ProgrammeAbandonmentReason = MemberOf<typeof ProgrammeAbandonmentReason>;

export const ProgrammeTaskStatus = {
  Todo: 'Todo',
  Completed: 'Completed',
  Skipped: 'Skipped',
} as const;
export type ProgrammeTaskStatus = keyof typeof ProgrammeTaskStatus;

export const ProgrammePartStatus = {
  NotStarted: 'NotStarted',
  Started: 'Started',
  Finished: 'Finished',
} as const;
export type ProgrammePartStatus = keyof typeof ProgrammePartStatus;

export const ProgrammeStatus = {
  Started: 'Started',
  ReadyToFinish: 'ReadyToFinish',
  Finished: 'Finished',
  Abandoned: 'Abandoned',
} as const;
export type ProgrammeStatus = keyof typeof ProgrammeStatus;

export const ProgrammePartBlockedReason = {
  PreviousPartIsBlocked: 'PreviousPartIsBlocked',
  DependencyNotResolved: 'DependencyNotResolved',
} as const;
export type ProgrammePartBlockedReason = keyof typeof ProgrammePartBlockedReason;

/** One completion or one skip. A task may have several. */
export interface ProgrammeTaskRecord {
  readonly id: string;
  readonly task: ProgrammeTask;
  readonly when: ZonedDateTime;
}

/** A patient's run through a plan. */
export interface Programme {
  readonly id: string;
  readonly plan: ProgrammePlan;
  readonly whenStarted: ZonedDateTime;
  readonly whenFinishedOrAbandoned?: ZonedDateTime;
  readonly completedTasks: readonly ProgrammeTaskRecord[];
  readonly skippedTasks: readonly ProgrammeTaskRecord[];
  readonly abandonmentReason?: ProgrammeAbandonmentReason;
}

export interface ProgrammeTaskIdentity {
  readonly programme: Programme;
  readonly part: ProgrammePart;
  readonly task: ProgrammeTask;
}

export class CannotSkipProgrammeTaskError extends BaseExtendableError {
  override name = 'CannotSkipProgrammeTaskError';
  override reportError = true;

  constructor(readonly task: ProgrammeTask) {
    super(`Task with id ${task.id} cannot be skipped`);
  }
}

export function addCompletedTaskToProgramme(
  completedTask: ProgrammeTaskRecord,
  programme: Programme,
): Programme {
  return { ...programme, completedTasks: inOrder([...programme.completedTasks, completedTask]) };
}

export function addSkippedTaskToProgramme(
  skippedTask: ProgrammeTaskRecord,
  programme: Programme,
): Programme {
  if (!skippedTask.task.canBeSkipped) throw new CannotSkipProgrammeTaskError(skippedTask.task);
  return { ...programme, skippedTasks: inOrder([...programme.skippedTasks, skippedTask]) };
}

const inOrder = (records: ProgrammeTaskRecord[]): readonly ProgrammeTaskRecord[] =>
  records.sort((a, b) => a.when.toInstant().compareTo(b.when.toInstant()));
