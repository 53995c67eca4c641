import { ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError, IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import { SyncItemType } from '@ql/domain/outbox';
import type { PatientTask } from '@ql/domain/patient-plan';
import { isReadContentTask } from '@ql/domain/programmes';
import { recordForPlatform } from '@ql/persistence/outbox';
import { StoredCompletedReadContentPatientTask } from '@ql/persistence/patient-plan';
import { contentActions, packageVersionSelector } from '@ql/state/content';
import { select, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';

export class CompletedReadContentPatientTaskAlreadyExistsError extends BaseExtendableError {
  override name = 'CompletedReadContentPatientTaskAlreadyExistsError';
  override reportError = true;

  constructor(readonly patientTask: PatientTask) {
    super(`CompletedReadContentPatientTask already exists for patient task id: ${patientTask.id}`);
  }
}

/** What the clinic asked the patient to read. */
export function* completeReadContentTasks({
  database,
  clock,
}: SagaDependencies): SagaGenerator<void> {
  yield* answer(contentActions.loadCompletedReadContentPatientTasks, 'latest', function* () {
    return readable(database.objects(StoredCompletedReadContentPatientTask), (row) =>
      row.toDomainObject(),
    );
  });

  yield* answer(contentActions.completeReadContentPatientTask, 'latest', function* (patientTask) {
    const { id, task } = patientTask;
    if (!isReadContentTask(task)) {
      throw new IllegalStateError(`Patient task ${id} is not about reading`);
    }
    const packageVersion = yield* select(packageVersionSelector, task.contentLocation.packageId);
    if (packageVersion === undefined) throw new IllegalStateError('Package could not be found');
    if (database.object(StoredCompletedReadContentPatientTask, id)) {
      throw new CompletedReadContentPatientTaskAlreadyExistsError(patientTask);
    }
    const completed = { patientTask, packageVersion, whenRecorded: ZonedDateTime.now(clock) };
    recordForPlatform(database, clock, (queue) => {
      database.create(
        StoredCompletedReadContentPatientTask,
        StoredCompletedReadContentPatientTask.from(completed),
        // The task itself is there already, with the plan.
        'update',
      );
      queue(SyncItemType.CompletedReadContentPatientTask, id);
    });
    return completed;
  });
}
