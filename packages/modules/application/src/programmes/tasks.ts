import { ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError, IllegalStateError } from '@ql/core/errors';
import { SyncItemType } from '@ql/domain/outbox';
import {
  addCompletedTaskToProgramme,
  addSkippedTaskToProgramme,
  CannotSkipProgrammeTaskError,
  getAllTasks,
  getProgrammeStatus,
  getProgrammeTaskStatus,
  isProgrammeBlocked,
  type Programme,
  type ProgrammeTask,
  type ProgrammeTaskIdentity,
  type ProgrammeTaskRecord,
} from '@ql/domain/programmes';
import { random } from '@ql/platform/random';
import {
  programmeByIdSelector,
  programmesActions,
  startedOrFinishedProgrammeByIdSelector,
} from '@ql/state/programmes';
import { put, select, takeEvery, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';
import { programmesAnalyticsEventActions as events } from './analytics';
import { recordProgramme } from './record';

/** A second press on "skip". It changes nothing, and nobody needs to hear of it. */
export class ProgrammeTaskIsDoneError extends BaseExtendableError {
  override name = 'ProgrammeTaskIsDoneError';
}

const kinds = {
  complete: {
    add: addCompletedTaskToProgramme,
    itemType: SyncItemType.Programme_Task_Completed,
  },
  skip: { add: addSkippedTaskToProgramme, itemType: SyncItemType.Programme_Task_Skipped },
};

const refusal = (verb: keyof typeof kinds, { id }: ProgrammeTask, reason: string) =>
  new IllegalStateError(`Cannot record ${verb} task ${id} because ${reason}.`);

const notStarted = (verb: keyof typeof kinds, { programme, task }: ProgrammeTaskIdentity) =>
  refusal(verb, task, `started programme ${programme.id} was not found`);

/** Records what becomes of each task, and ends the programme after the last one. */
export function* followTasks(dependencies: SagaDependencies) {
  const { clock } = dependencies;
  const { abandonedTask, completeTask, finish, skipTask, startTask } = programmesActions;

  function record(
    verb: keyof typeof kinds,
    programme: Programme,
    task: ProgrammeTask,
    when = ZonedDateTime.now(clock),
  ): ProgrammeTaskRecord {
    const { plan } = programme;
    if (!getAllTasks(plan).some(({ id }) => id === task.id)) {
      throw refusal(verb, task, `it wasn't found in programme plan ${plan.id}`);
    }
    const { add, itemType } = kinds[verb];
    const made = { id: random.uuid(), task, when };
    recordProgramme(dependencies, add(made, programme), itemType, made.id);
    return made;
  }

  yield* answer(completeTask, 'every', function* ({ programmeTaskIdentity: identity, when }) {
    const { programme: asked, task } = identity;
    const programme = yield* select(startedOrFinishedProgrammeByIdSelector, asked.id);
    if (!programme) throw notStarted('complete', identity);
    return { programmeId: asked.id, completedTask: record('complete', programme, task, when) };
  });

  yield* answer(skipTask, 'every', function* (identity) {
    const { programme: asked, task } = identity;
    if (!task.canBeSkipped) throw new CannotSkipProgrammeTaskError(task);
    const programme = yield* select(programmeByIdSelector, asked.id);
    if (programme && getProgrammeTaskStatus(task, programme) !== 'Todo') {
      throw new ProgrammeTaskIsDoneError(`Task ${task.id} is done`);
    }
    if (!programme || programme.whenFinishedOrAbandoned) throw notStarted('skip', identity);
    return { programmeId: asked.id, skippedTask: record('skip', programme, task) };
  });

  yield* putAfter(startTask.success, events.taskStarted);
  yield* putAfter(abandonedTask, events.taskAbandoned);

  function* moveOn(
    programmeId: string,
    { task }: ProgrammeTaskRecord,
    event: typeof events.taskCompleted,
  ): SagaGenerator<void> {
    const programme = yield* select(programmeByIdSelector, programmeId);
    const part = programme?.plan.parts.find(({ tasks }) => tasks.some(({ id }) => id === task.id));
    if (!programme || !part) return;
    yield* put(event({ programme, part, task }));
    if (getProgrammeStatus(programme) === 'ReadyToFinish') yield* put(finish.request(programme));
    else if (isProgrammeBlocked(programme, clock)) yield* put(events.programmeBlocked(programme));
  }
  yield* takeEvery(completeTask.success, ({ payload: { programmeId, completedTask } }) =>
    moveOn(programmeId, completedTask, events.taskCompleted),
  );
  yield* takeEvery(skipTask.success, ({ payload: { programmeId, skippedTask } }) =>
    moveOn(programmeId, skippedTask, events.taskSkipped),
  );
}
