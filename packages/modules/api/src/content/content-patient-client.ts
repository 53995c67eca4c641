import { IllegalArgumentError } from '@ql/core/errors';
import type { CompletedReadContentPatientTask } from '@ql/domain/patient-plan';
import { isReadContentTask } from '@ql/domain/programmes';

import { AbstractQLPlatformApiClient, onPatientApi, path, utcShortText } from '../requests';

function articleOf({ patientTask }: CompletedReadContentPatientTask) {
  const { id, task } = patientTask;
  if (!isReadContentTask(task)) {
    throw new IllegalArgumentError(`Patient task ${id} is not about reading`);
  }
  return task.contentLocation;
}

const completedReadContentPatientTaskApiSerialiser = ({
  patientTask,
  whenRecorded,
  packageVersion,
}: CompletedReadContentPatientTask) => ({
  patientTaskId: patientTask.id,
  whenRecorded: utcShortText(whenRecorded),
  packageVersion,
});

export class QLPlatformContentPatientApiClient extends AbstractQLPlatformApiClient {
  readonly recordCompletedReadContentPatientTask = this.records(
    'POST',
    (completed, patient) => {
      const { packageId, id } = articleOf(completed);
      return path`/patients/${patient}/content/${packageId}/${id}/patient-tasks`;
    },
    completedReadContentPatientTaskApiSerialiser,
    false,
  );
}

export const qlPlatformContentPatientApiClientFactory = onPatientApi(
  QLPlatformContentPatientApiClient,
);
