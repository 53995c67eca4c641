import { ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError, IllegalArgumentError } from '@ql/core/errors';
import { ifReadable, readable } from '@ql/core/reporting';
import type { BEPDayRecord } from '@ql/domain/exercises';
import { SyncItemType } from '@ql/domain/outbox';
import { placeOfExercise } from '@ql/domain/patient-plan';
import { StoredBEPDayRecord } from '@ql/persistence/exercises';
import { recordForPlatform } from '@ql/persistence/outbox';
import { random } from '@ql/platform/random';
import { basicExercisesActions } from '@ql/state/exercises';
import { patientPlanTaskSelector } from '@ql/state/patient-plan';
import { firstScreenDrawn } from '@ql/state/sign-in';
import { select } from 'typed-redux-saga';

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

  yield* answer(recordBasicExerciseCompleted, 'every', function* ({ exercise, day, ...asked }) {
    // The clinic may have changed it since the patient was shown this exercise.
    const patientTask =
      (yield* select(patientPlanTaskSelector, asked.patientTask.id)) ?? asked.patientTask;
    const exerciseIndex = placeOfExercise(exercise, asked.patientTask, patientTask);
    if (exerciseIndex < 0) {
      throw new IllegalArgumentError(`Exercise ${exercise.id} is not one of its task`);
    }
    const stored = database.object(
      StoredBEPDayRecord,
      StoredBEPDayRecord.createPersistenceId(patientTask, day),
    );
    const known = ifReadable(stored, (row) => row.toDomainObject());
    const before = known ?? { patientTask, day, exerciseRecords: [] };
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
