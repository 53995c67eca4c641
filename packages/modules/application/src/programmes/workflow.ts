import { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { SyncItemType } from '@ql/domain/outbox';
import {
  abandonProgramme,
  finishProgramme,
  getProgrammeStatus,
  type Programme,
} from '@ql/domain/programmes';
import { StoredProgramme } from '@ql/persistence/programmes';
import { random } from '@ql/platform/random';
import { assignedProductOptionsSelector } from '@ql/state/products';
import {
  programmeByIdSelector,
  programmesActions,
  startedProgrammesSelector,
} from '@ql/state/programmes';
import { firstScreenDrawn, loginSuccessActionTypes } from '@ql/state/sign-in';
import { fork, put, select, take, takeEvery } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';
import { programmesAnalyticsEventActions as events } from './analytics';
import { assignedPlans, readWithPlans, storeNewPlans } from './plans';
import { recordProgramme } from './record';
import { followTasks } from './tasks';

/** Keeps the patient's courses, from the plans that they may start to the last task. */
export function* programmesSaga(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  const { abandon, changeAvailability, finish, load, start } = programmesActions;

  yield* answer(load, 'latest', function* () {
    const rows = () => database.objects(StoredProgramme);
    return readWithPlans(database, rows, (row) => row.toDomainObject());
  });
  // The process may have ended between the last task and the end, or a plan has become shorter.
  yield* putAfter(load.success, (programmes) =>
    programmes
      .filter((programme) => getProgrammeStatus(programme) === 'ReadyToFinish')
      .map((programme) => finish.request(programme)),
  );

  yield* answer(start, 'every', function* (plan) {
    const started = yield* select(startedProgrammesSelector);
    if (started.some((programme) => programme.plan.id === plan.id)) {
      throw new IllegalStateError(`Programme ${plan.id} has already been started.`);
    }
    const programme: Programme = {
      id: random.uuid(),
      plan,
      whenStarted: ZonedDateTime.now(clock),
      completedTasks: [],
      skippedTasks: [],
    };
    recordProgramme(dependencies, programme, SyncItemType.Programme_Started);
    return programme;
  });

  // Screens may hold the programme as it was before the latest task.
  yield* answer(finish, 'every', function* (asked) {
    const current = (yield* select(programmeByIdSelector, asked.id)) ?? asked;
    const finished = finishProgramme(current, clock);
    recordProgramme(dependencies, finished, SyncItemType.Programme_Finished);
    return finished;
  });
  yield* answer(abandon, 'every', function* ({ programme: asked, reason }) {
    const current = (yield* select(programmeByIdSelector, asked.id)) ?? asked;
    const abandoned = abandonProgramme(current, reason, clock);
    recordProgramme(dependencies, abandoned, SyncItemType.Programme_Abandoned);
    return abandoned;
  });

  yield* putAfter(start.success, events.programmeStarted);
  yield* putAfter(finish.success, events.programmeFinished);
  yield* putAfter(abandon.success, events.programmeAbandoned);
  yield* followTasks(dependencies);

  // What could be started may come a moment after Today; what was started is there with it.
  yield* fork(function* () {
    yield* take(firstScreenDrawn);
    storeNewPlans(database);
  });
  yield* takeEvery(firstScreenDrawn, function* () {
    const { programmes = [] } = (yield* select(assignedProductOptionsSelector)) ?? {};
    if (programmes.length > 0) yield* put(changeAvailability(assignedPlans(database, programmes)));
  });
  yield* putAfter(loginSuccessActionTypes, () => load.request());
}
