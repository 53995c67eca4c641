import { LocalDate } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { ifReadable } from '@ql/core/reporting';
import { isFollowBasicExercisePlanTask, type PatientTask } from '@ql/domain/patient-plan';
import { StoredBEPDayRecord, StoredBEPDayRecordExercise } from '@ql/persistence/exercises';
import { StoredPatientTask } from '@ql/persistence/patient-plan';
import { patientPlanActions } from '@ql/state/patient-plan';
import type { SagaGenerator } from 'typed-redux-saga';

import { forgetExercise, keptExercise, type MarkedExercise } from '../exercises/marks';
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

  function* findPlan(id: string) {
    const known = knownPlan(
      ifReadable(database.object(StoredPatientTask, id), (row) => row.toDomainObject()),
    );
    if (known) return known;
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

  function* findExercise(
    patientTaskId: string,
    place: number,
    markId: string,
  ): SagaGenerator<MarkedExercise> {
    const { id, exercises } = yield* findPlan(patientTaskId);
    const exercise = exercises[place];
    if (exercise) return { basicExercisePlanId: id, basicExerciseId: exercise.id };
    throw new IllegalStateError(
      `Basic exercise cannot be found at index [${place}], BepDayRecordExercise id is ${markId}`,
    );
  }

  return function* (row) {
    const { localId } = row.item;
    const record = database.object(StoredBEPDayRecordExercise, localId);
    const mark = found(record, 'RealmBEPDayRecordExercise', row);
    // The place and the plan are both those of the database, where they change together.
    const [stored] = database.holders(StoredBEPDayRecord, 'exerciseRecords', mark);
    if (!stored) {
      throw new IllegalStateError(`BEPDayRecord not found for BEPDayRecordExercise [${localId}]`);
    }
    const exercise =
      keptExercise(database, localId) ??
      (yield* findExercise(stored.patientTask.id, mark.exerciseIndex, localId));
    const payload = {
      ...exercise,
      bepDayRecordExercise: mark.toDomainObject(),
      day: LocalDate.parse(stored.day),
    };
    return {
      send: (...who) => apiClients.exercises.recordBEPDayRecordExercise(payload, ...who),
      change: () => forgetExercise(database, localId),
    };
  };
}
