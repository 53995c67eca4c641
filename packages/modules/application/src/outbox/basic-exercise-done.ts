import { IllegalStateError } from '@ql/core/errors';
import {
  isFollowBasicExercisePlanTask,
  type FollowBasicExercisePlanTask,
  type PatientTask,
} from '@ql/domain/patient-plan';
import { StoredBEPDayRecordExercise } from '@ql/persistence/exercises';
import { bepDayRecordByExerciseRecordIdSelector } from '@ql/state/exercises';
import { patientPlanActions } from '@ql/state/patient-plan';
import { select, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { ask } from '../workflows';
import { found, type Sender } from './outgoing';

/** The platform asks for ids that exercise plans of earlier versions lack. */
export function basicExerciseDone(dependencies: SagaDependencies): Sender {
  const { database, apiClients, buildConfiguration } = dependencies;

  function* findTask({ id, task }: PatientTask): SagaGenerator<FollowBasicExercisePlanTask> {
    if (isFollowBasicExercisePlanTask(task) && task.basicExercisePlan.id) return task;
    if (!buildConfiguration.moduleFlags.patientPlan) {
      // Nobody would answer.
      throw new IllegalStateError(`This build has no patient plan to find the task [${id}] in`);
    }
    const plan = yield* ask(patientPlanActions.getFromPlatform, undefined);
    const { current = [], archived = [] } = plan?.patientTasks ?? {};
    const latest = [...current, ...archived].find((each) => each.id === id)?.task;
    if (latest && isFollowBasicExercisePlanTask(latest)) return latest;
    throw new IllegalStateError(
      `Follow basic exercise plan patient task [${id}] can no longer be found`,
    );
  }

  return function* (row) {
    const record = database.object(StoredBEPDayRecordExercise, row.item.localId);
    const done = found(record, 'RealmBEPDayRecordExercise', row).toDomainObject();
    const { id, exerciseIndex } = done;
    const dayRecord = yield* select(bepDayRecordByExerciseRecordIdSelector, id);
    if (!dayRecord) {
      throw new IllegalStateError(`BEPDayRecord not found for BEPDayRecordExercise [${id}]`);
    }
    const { basicExercisePlan: plan } = yield* findTask(dayRecord.patientTask);
    const exercise = plan.exercises[exerciseIndex];
    if (!exercise) {
      throw new IllegalStateError(
        `Basic exercise cannot be found at index [${exerciseIndex}], BepDayRecordExercise id is ${id}`,
      );
    }
    const payload = {
      basicExercisePlanId: plan.id,
      bepDayRecordExercise: done,
      day: dayRecord.day,
      basicExerciseId: exercise.id,
    };
    return {
      send: (...who) =>
        apiClients.basicExerciseApiClient.recordBEPDayRecordExercise(payload, ...who),
    };
  };
}
