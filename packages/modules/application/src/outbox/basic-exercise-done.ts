import { IllegalStateError } from '@ql/core/errors';
import { isFollowBasicExercisePlanTask, type PatientTask } from '@ql/domain/patient-plan';
import { StoredBEPDayRecord, StoredBEPDayRecordExercise } from '@ql/persistence/exercises';
import { bepDayRecordByExerciseRecordIdSelector } from '@ql/state/exercises';
import { patientPlanActions } from '@ql/state/patient-plan';
import { select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { ask } from '../workflows';
import { found, type Sender } from './outgoing';

function knownPlan(patientTask: PatientTask | undefined) {
  const { task } = patientTask ?? {};
  if (!task || !isFollowBasicExercisePlanTask(task)) return undefined;
  const { id, exercises } = task.basicExercisePlan;
  return id ? { id, exercises } : undefined;
}

/** The platform asks for ids that exercise plans of earlier versions lack. */
export function basicExerciseDone(dependencies: SagaDependencies): Sender {
  const { database, apiClients, buildConfiguration } = dependencies;

  function* findPlan(patientTask: PatientTask) {
    const known = knownPlan(patientTask);
    if (known) return known;
    const { id } = patientTask;
    if (!buildConfiguration.moduleFlags.patientPlan) {
      // Nobody would answer.
      throw new IllegalStateError(`This build has no patient plan to find the task [${id}] in`);
    }
    const plan = yield* ask(patientPlanActions.getFromPlatform, undefined);
    const { current = [], archived = [] } = plan?.patientTasks ?? {};
    const latest = knownPlan([...current, ...archived].find((each) => each.id === id));
    if (latest) return latest;
    throw new IllegalStateError(
      `Follow basic exercise plan patient task [${id}] can no longer be found`,
    );
  }

  /** The state knows the plan as it was then, but has no days before the first screen is drawn. */
  const findStoredDay = (exerciseRecordId: string) =>
    database
      .objects(StoredBEPDayRecord)
      .find(({ exerciseRecords }) => exerciseRecords.some(({ id }) => id === exerciseRecordId))
      ?.toDomainObject();

  return function* (row) {
    const record = database.object(StoredBEPDayRecordExercise, row.item.localId);
    const done = found(record, 'RealmBEPDayRecordExercise', row).toDomainObject();
    const { id, exerciseIndex } = done;
    const dayRecord =
      (yield* select(bepDayRecordByExerciseRecordIdSelector, id)) ?? findStoredDay(id);
    if (!dayRecord) {
      throw new IllegalStateError(`BEPDayRecord not found for BEPDayRecordExercise [${id}]`);
    }
    const plan = yield* findPlan(dayRecord.patientTask);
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
      send: (...who) => apiClients.exercises.recordBEPDayRecordExercise(payload, ...who),
    };
  };
}
