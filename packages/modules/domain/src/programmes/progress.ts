import { LocalDate, ZonedDateTime, type Clock, type Period } from '@ql/core/dates';
import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';

import type { ProgrammePart, ProgrammeTask, TaskDependency } from './plan';
import { getAllTasks } from './plan';
import type {
  Programme,
  ProgrammeAbandonmentReason,
  ProgrammePartBlockedReason,
  ProgrammePartStatus,
  ProgrammeStatus,
  ProgrammeTaskIdentity,
  ProgrammeTaskStatus,
} from './programme';

export function getProgrammeTaskStatus(
  { id }: ProgrammeTask,
  { completedTasks, skippedTasks }: Programme,
): ProgrammeTaskStatus {
  if (completedTasks.some(({ task }) => task.id === id)) return 'Completed';
  return skippedTasks.some(({ task }) => task.id === id) ? 'Skipped' : 'Todo';
}

const areDone = (tasks: readonly ProgrammeTask[], programme: Programme) =>
  tasks.every((task) => getProgrammeTaskStatus(task, programme) !== 'Todo');

export function getProgrammePartStatus(
  { tasks }: ProgrammePart,
  programme: Programme,
): ProgrammePartStatus {
  if (areDone(tasks, programme)) return 'Finished';
  const isStarted = tasks.some((task) => getProgrammeTaskStatus(task, programme) === 'Completed');
  return isStarted ? 'Started' : 'NotStarted';
}

export function getProgrammeStatus(programme: Programme): ProgrammeStatus {
  const isDone = areDone(getAllTasks(programme.plan), programme);
  if (programme.whenFinishedOrAbandoned) return isDone ? 'Finished' : 'Abandoned';
  return isDone ? 'ReadyToFinish' : 'Started';
}

export function getNextTaskToComplete(programme: Programme): ProgrammeTaskIdentity | undefined {
  for (const part of programme.plan.parts) {
    const task = part.tasks.find((each) => getProgrammeTaskStatus(each, programme) === 'Todo');
    if (task) return { programme, part, task };
  }
  return undefined;
}

/** Completed or skipped, a task counts once. */
export function getProgrammeProgress(programme: Programme) {
  const tasks = getAllTasks(programme.plan);
  const done = tasks.filter((task) => getProgrammeTaskStatus(task, programme) !== 'Todo');
  return {
    percentage: Math.floor((100 * done.length) / tasks.length),
    currentPartLabel: getNextTaskToComplete(programme)?.part.progressLabel,
  };
}

export interface ProgrammePartBlocking {
  readonly isBlocked: boolean;
  readonly blockedReason?: ProgrammePartBlockedReason;
  /** In calendar days. Absent while a task is still to be done. */
  readonly remainingBlockTime?: Period;
}

const OPEN: ProgrammePartBlocking = { isBlocked: false };

export function checkIfProgrammePartIsBlocked(
  part: ProgrammePart,
  programme: Programme,
  clock: Clock,
): ProgrammePartBlocking {
  const { id, parts } = programme.plan;
  const index = parts.findIndex((each) => each.id === part.id);
  if (index < 0) {
    throw new IllegalArgumentError(
      `The part (${part.id}) is not in the programme's plan (${id}). Programme id: ${programme.id}`,
    );
  }
  const previous = parts[index - 1];
  if (!previous) {
    if (!part.taskDependencies) return OPEN;
    throw new IllegalArgumentError(
      `The part (${part.id}) has taskDependencies but it doesn't have any previous parts`,
    );
  }
  if (checkIfProgrammePartIsBlocked(previous, programme, clock).isBlocked) {
    return { isBlocked: true, blockedReason: 'PreviousPartIsBlocked' };
  }
  const unresolved = (part.taskDependencies ?? [])
    .map((dependency) => checkDependency(dependency, programme, clock))
    .filter(({ isBlocked }) => isBlocked);
  return unresolved.reduce(withLongerWait, OPEN);
}

function withLongerWait(a: ProgrammePartBlocking, b: ProgrammePartBlocking): ProgrammePartBlocking {
  const days = ({ remainingBlockTime }: ProgrammePartBlocking) => remainingBlockTime?.days() ?? -1;
  return days(b) >= days(a) ? b : a;
}

function checkDependency(
  { task, waitTime }: TaskDependency,
  programme: Programme,
  clock: Clock,
): ProgrammePartBlocking {
  if (getProgrammeTaskStatus(task, programme) === 'Skipped') {
    throw new IllegalStateError(
      `Task (${task.id}) was skipped but it is the dependency of a part. Programme id: ${programme.id}`,
    );
  }
  // The records are in order: the first one is the earliest.
  const completion = programme.completedTasks.find((record) => record.task.id === task.id);
  if (!completion) return { isBlocked: true, blockedReason: 'DependencyNotResolved' };
  const opens = completion.when
    .withZoneSameInstant(clock.zone())
    .toLocalDate()
    .plusMonths(waitTime.toTotalMonths())
    .plusDays(waitTime.days());
  const today = LocalDate.now(clock);
  if (!opens.isAfter(today)) return OPEN;
  return {
    isBlocked: true,
    blockedReason: 'DependencyNotResolved',
    remainingBlockTime: today.until(opens),
  };
}

export function isProgrammeBlocked(programme: Programme, clock: Clock): boolean {
  if (getProgrammeStatus(programme) !== 'Started') return false;
  const next = getNextTaskToComplete(programme);
  return !!next && checkIfProgrammePartIsBlocked(next.part, programme, clock).isBlocked;
}

export function finishProgramme(programme: Programme, clock: Clock): Programme {
  const status = getProgrammeStatus(programme);
  if (status !== 'ReadyToFinish') {
    throw new IllegalStateError(
      `Programme ${programme.id} is not ready to finish, it is ${status}.`,
    );
  }
  return { ...programme, whenFinishedOrAbandoned: ZonedDateTime.now(clock) };
}

export function abandonProgramme(
  programme: Programme,
  abandonmentReason: ProgrammeAbandonmentReason,
  clock: Clock,
): Programme {
  const status = getProgrammeStatus(programme);
  if (status !== 'Started') {
    throw new IllegalStateError(
      `Programme ${programme.id} is not in a valid state to be abandoned, it is ${status}.`,
    );
  }
  return { ...programme, abandonmentReason, whenFinishedOrAbandoned: ZonedDateTime.now(clock) };
}
