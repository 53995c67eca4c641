import { ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError, IllegalArgumentError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import type { BEPDayRecord } from '@ql/domain/exercises';
import { SyncItemType } from '@ql/domain/outbox';
import { isFollowBasicExercisePlanTask } from '@ql/domain/patient-plan';
import { StoredBEPDayRecord } from '@ql/persistence/exercises';
import { recordForPlatform } from '@ql/persistence/outbox';
import { random } from '@ql/platform/random';
import { basicExercisesActions } from '@ql/state/exercises';
import { firstScreenDrawn } from '@ql/state/sign-in';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';

export class BEPDayRecordAlreadyIncludesExerciseError extends BaseExtendableError {
  override name = 'BEPDayRecordAlreadyIncludesExerciseError';
  override reportError = true;
}

/** Keeps which exercises of a plan the patient has done on which day, and tells the clinic. */
export function* basicExercisesSaga({ database, clock }: SagaDependencies) {
  const { loadBEPDayRecords, recordBasicExerciseCompleted } = basicExercisesActions;

  yield* answer(loadBEPDayRecords, 'latest', function* () {
    return readable(database.objects(StoredBEPDayRecord), (row) => row.toDomainObject());
  });

  yield* answer(recordBasicExerciseCompleted, 'every', function* ({ exercise, patientTask, day }) {
    const { task } = patientTask;
    const exerciseIndex = isFollowBasicExercisePlanTask(task)
      ? task.basicExercisePlan.exercises.indexOf(exercise)
      : -1;
    if (exerciseIndex < 0) {
      throw new IllegalArgumentError(`Exercise ${exercise.id} is not one of its task`);
    }
    const stored = database.object(
      StoredBEPDayRecord,
      StoredBEPDayRecord.createPersistenceId(patientTask, day),
    );
    const before = stored?.toDomainObject() ?? { patientTask, day, exerciseRecords: [] };
    if (before.exerciseRecords.some((done) => done.exerciseIndex === exerciseIndex)) {
      throw new BEPDayRecordAlreadyIncludesExerciseError(
        'Exercise already present in BEPDayRecord',
      );
    }
    const done = { id: random.uuid(), exerciseIndex, whenRecorded: ZonedDateTime.now(clock) };
    const record: BEPDayRecord = {
      ...before,
      exerciseRecords: [...before.exerciseRecords, done],
    };
    recordForPlatform(database, clock, (queue) => {
      database.create(StoredBEPDayRecord, StoredBEPDayRecord.from(record), 'update');
      queue(SyncItemType.BEPDayRecordExercise, done.id);
    });
    return record;
  });

  yield* putAfter(firstScreenDrawn, () => loadBEPDayRecords.request());
}
