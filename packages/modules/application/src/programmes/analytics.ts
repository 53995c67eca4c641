import { boundClock } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import {
  checkIfProgrammePartIsBlocked,
  getNextTaskToComplete,
  type Programme,
  type ProgrammePart,
  type ProgrammeTaskIdentity,
  type ProgrammeTaskRecord,
} from '@ql/domain/programmes';

import { eventActionsOf } from '../analytics';

const event = eventActionsOf('programmes');

const ofProgramme = ({ id, plan }: Programme) => ({
  programme_id: id,
  programme_plan_id: plan.id,
});

const ofPart = (programme: Programme, part: ProgrammePart) => ({
  ...ofProgramme(programme),
  part_id: part.id,
});

const ofTask = ({ programme, part, task }: ProgrammeTaskIdentity) => ({
  ...ofPart(programme, part),
  task_id: task.id,
});

function ofBlocked(programme: Programme) {
  const next = getNextTaskToComplete(programme);
  const { blockedReason, remainingBlockTime } = next
    ? checkIfProgrammePartIsBlocked(next.part, programme, boundClock())
    : {};
  if (!next || !blockedReason) throw new IllegalStateError('Programme is not blocked.');
  return {
    ...ofTask(next),
    blocked_reason: blockedReason,
    remaining_block_time: remainingBlockTime ? `${remainingBlockTime.days()}` : null,
  };
}

export const programmesAnalyticsEventActions = {
  programmeStarted: event('Started', ofProgramme),
  programmeFinished: event('Finished', ofProgramme),
  programmeAbandoned: event('Abandoned', (programme: Programme) => ({
    ...ofProgramme(programme),
    abandonmentReason: programme.abandonmentReason?.description ?? null,
  })),
  programmeBlocked: event('Blocked', ofBlocked),
  taskStarted: event('TaskStarted', ofTask),
  /** The programme holds this completion already. */
  taskCompleted: event('TaskCompleted', (identity: ProgrammeTaskIdentity) => {
    const { programme, task } = identity;
    const isOfTask = (record: ProgrammeTaskRecord) => record.task.id === task.id;
    return {
      ...(programme.skippedTasks.some(isOfTask) && { previously_skipped: 'true' }),
      ...(programme.completedTasks.filter(isOfTask).length > 1 && { previously_completed: 'true' }),
      ...ofTask(identity),
    };
  }),
  taskSkipped: event('TaskSkipped', ofTask),
  taskAbandoned: event('TaskAbandoned', ofTask),
  taskExpanded: event('TaskExpanded', ofTask),
  taskCollapsed: event('TaskCollapsed', ofTask),
  partExpanded: event('PartExpanded', ofPart),
  partCollapsed: event('PartCollapsed', ofPart),
  futurePartsExpanded: event('FuturePartsExpanded', ofProgramme),
  futurePartsCollapsed: event('FuturePartsCollapsed', ofProgramme),
  programmeListTabChanged: event('ProgrammeListTabChanged', (from_tab: string, to_tab: string) => ({
    from_tab,
    to_tab,
  })),
};
