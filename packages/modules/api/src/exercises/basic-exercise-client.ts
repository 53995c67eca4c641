import { AbstractQLPlatformApiClient, onPatientApi, path } from '../requests';
import { createBEPDayRecordExerciseApiPayload } from './payloads';

export class QLPlatformBasicExerciseApiClient extends AbstractQLPlatformApiClient {
  readonly recordBEPDayRecordExercise = this.records(
    'POST',
    ({ basicExercisePlanId }, patient) =>
      path`/patients/${patient}/basic-exercise-plan/${basicExercisePlanId}/record`,
    createBEPDayRecordExerciseApiPayload,
    false,
  );
}

export const qlPlatformBasicExerciseApiClientFactory = onPatientApi(
  QLPlatformBasicExerciseApiClient,
);
