import { ZonedDateTime } from '@ql/core/dates';
import { ifReadable } from '@ql/core/reporting';
import {
  getFrequencySerialisationConfig,
  getTaskSerialisationConfig,
  type PatientPlan,
  type PatientTask,
} from '@ql/domain/patient-plan';
import { NotAuthenticatedError } from '@ql/domain/sign-in';
import {
  StoredCarePlan,
  StoredCompletedReadContentPatientTask,
  StoredPatientPlan,
  StoredPatientTask,
} from '@ql/persistence/patient-plan';
import { deleteAll, readSingleRow } from '@ql/persistence/records';
import { basicExercisesActions } from '@ql/state/exercises';
import { notificationActions } from '@ql/state/notifications';
import { patientPlanActions, patientPlanSelector, tasksActions } from '@ql/state/patient-plan';
import { jwtSelector, loginSuccessActionTypes } from '@ql/state/sign-in';
import { put, select, takeEvery, takeLatest } from 'typed-redux-saga';

import { followExercises } from '../exercises/marks';
import { removeUtmParametersFromUrl } from '../links/addresses';
import { isOneSignalNotification } from '../notifications/taps';
import { selectUser } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer, fetched } from '../workflows';
import { mergePatientPlan } from './merge';
import { removeSchedulesOfOtherTasks } from './task-schedules';

/** With its tag the platform would not send a plan again of which this version may read more. */
function tagOf({ eTag, patientTasks }: PatientPlan): string | undefined {
  const { current = [], archived = [] } = patientTasks ?? {};
  const isReadable = [...current, ...archived].every(
    ({ task, suggestedFrequency: frequency }) =>
      getTaskSerialisationConfig(task.type) &&
      (!frequency || getFrequencySerialisationConfig(frequency.type)),
  );
  return isReadable ? eTag : undefined;
}

/** Keeps the plan that the clinic has made for the patient. */
export function* patientPlanSaga({ database, clock, apiClients }: SagaDependencies) {
  const { getPatientPlan } = apiClients.patientPlan;
  yield* answer(patientPlanActions.load, 'latest', function* () {
    const stored = readSingleRow(database, StoredPatientPlan);
    return ifReadable(stored, (row) => row.toDomainObject());
  });

  yield* answer(patientPlanActions.getFromPlatform, 'latest', function* () {
    const token = yield* select(jwtSelector);
    if (!token) throw new NotAuthenticatedError();
    const user = yield* selectUser();
    const held = yield* select(patientPlanSelector);
    const received = yield* fetched((signal) =>
      getPatientPlan(user.patient, held && tagOf(held), token, signal),
    );
    yield* selectUser();
    if (received === 'NO_CHANGE') return held;
    // The patient may have looked at the plan meanwhile.
    const current = yield* select(patientPlanSelector);
    const { taskIds, ...plan } = received;
    const merged = mergePatientPlan(current, plan, ZonedDateTime.now(clock));
    // Before the plan is stored with its tag, after which it doesn't come again.
    const areRemindersRemoved =
      taskIds && database.write(() => removeSchedulesOfOtherTasks(database, taskIds));
    yield* put(patientPlanActions.addOrUpdatePatientPlan.request(merged));
    if (areRemindersRemoved) {
      yield* put(tasksActions.loadPatientTaskNotificationSchedules.request());
      yield* put(notificationActions.refresh.request());
    }
    return plan;
  });

  /** The stored form of tasks that the patient has done, and that this version can't read any more. */
  const doneBefore = (tasks: readonly PatientTask[]) =>
    tasks
      .filter(({ task }) => !getTaskSerialisationConfig(task.type))
      .flatMap(({ id }) => database.object(StoredCompletedReadContentPatientTask, id) ?? []);

  yield* answer(patientPlanActions.addOrUpdatePatientPlan, 'latest', function* (plan) {
    const { current = [], archived = [] } = plan.patientTasks ?? {};
    const tasks = [...current, ...archived];
    const areMarksMoved = database.write(() => {
      const done = doneBefore(tasks);
      const areMoved = followExercises(database, tasks);
      deleteAll(database, StoredPatientPlan, StoredCarePlan);
      // What was recorded for its tasks links to them, so they stay where they are.
      database.create(StoredPatientPlan, StoredPatientPlan.from(plan), 'update');
      // The clinic may not have heard yet which article was read.
      for (const { patientTask } of done) {
        database.set(StoredPatientTask, patientTask.id, { task: patientTask.task });
      }
      return areMoved;
    });
    if (areMarksMoved) yield* put(basicExercisesActions.loadBEPDayRecords.request());
    return plan;
  });

  yield* takeLatest(loginSuccessActionTypes, function* () {
    if (!(yield* select(patientPlanSelector))) yield* put(patientPlanActions.load.request());
    yield* put(patientPlanActions.getFromPlatform.request());
  });
  yield* takeEvery(notificationActions.receivedInForeground, function* ({ payload: push }) {
    if (!isOneSignalNotification(push)) return;
    const address = removeUtmParametersFromUrl(push.launchURL ?? '');
    if (!address.endsWith('://patient-plan/view')) return;
    yield* put(patientPlanActions.getFromPlatform.request());
  });
}
