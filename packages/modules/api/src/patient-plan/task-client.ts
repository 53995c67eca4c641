import type { CompletedGeneralPatientTask } from '@ql/domain/patient-plan';

import { AbstractQLPlatformApiClient, onPatientApi, path, utcShortText } from '../requests';

const completedGeneralPatientTaskApiSerialiser = ({
  patientTask,
  whenRecorded,
}: CompletedGeneralPatientTask) => ({
  patientTaskId: patientTask.id,
  whenRecorded: utcShortText(whenRecorded),
});

export class QLPlatformTaskApiClient extends AbstractQLPlatformApiClient {
  readonly recordCompletedGeneralPatientTask = this.records(
    'POST',
    (_, patient) => path`/patients/${patient}/general-task/patient-tasks`,
    completedGeneralPatientTaskApiSerialiser,
    false,
  );
}

export const qlPlatformTaskApiClientFactory = onPatientApi(QLPlatformTaskApiClient);
