import type { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import type { Goal, GoalTask } from '@ql/domain/goals';

/** What analytics hears of a goal, and of one of its tasks where there is an id. */
export interface GoalChange {
  readonly name: string;
  readonly taskId?: string;
}

interface Part {
  readonly title: string;
  readonly whenCompleted?: ZonedDateTime;
}

function changesOf(kind: 'Goal' | 'Task', before: Part, after: Part): readonly string[] {
  const isCompletionChanged = before.whenCompleted?.toString() !== after.whenCompleted?.toString();
  const completion = after.whenCompleted ? 'MarkedComplete' : 'MarkedIncomplete';
  return [
    ...(before.title === after.title ? [] : [`${kind}Amended`]),
    ...(isCompletionChanged ? [`${kind}${completion}`] : []),
  ];
}

const idsOf = (tasks: readonly GoalTask[]) => tasks.map(({ id }) => id);

/** A task is never taken from its goal; what the patient no longer pursues is marked as complete. */
export function changesBetween(stored: Goal, amended: Goal): readonly GoalChange[] {
  const amendedIds = idsOf(amended.tasks);
  const added = amended.tasks.filter(({ id }) => !idsOf(stored.tasks).includes(id));
  const inFormerOrder = [...idsOf(stored.tasks), ...idsOf(added)];
  if (
    inFormerOrder.some((id) => !amendedIds.includes(id)) ||
    amendedIds.length !== inFormerOrder.length
  ) {
    throw new IllegalStateError(
      `Incorrect number of amended tasks and persisted tasks (amended ${amendedIds.length}, persisted: ${inFormerOrder.length})`,
    );
  }
  const taskChanges = amended.tasks.flatMap((task) => {
    const before = stored.tasks.find(({ id }) => id === task.id);
    const names = before ? changesOf('Task', before, task) : ['TaskCreated'];
    return names.map((name) => ({ name, taskId: task.id }));
  });
  const isReordered = inFormerOrder.some((id, place) => id !== amendedIds[place]);
  return [
    ...changesOf('Goal', stored, amended).map((name) => ({ name })),
    ...taskChanges,
    ...(isReordered ? [{ name: 'TasksReordered' }] : []),
  ];
}
