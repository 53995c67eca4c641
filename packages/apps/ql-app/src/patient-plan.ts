import { followBasicExercisePlanTaskNotificationFactory } from '@ql/application/patient-plan';
import {
  followBasicExercisePlanTaskSerialisationConfig,
  generalTaskSerialisationConfig,
  readContentTaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import {
  followBasicExercisePlanPatientTaskFrontEndConfig,
  generalPatientTaskFrontEndConfig,
  readContentPatientTaskFrontEndConfig,
} from '@ql/frontend/patient-plan';
import type { PatientTaskConfig } from '@ql/frontend/start-up';

export const taskQuenlowAppConfig: PatientTaskConfig = {
  patientTaskFrontendConfigs: new Set([
    followBasicExercisePlanPatientTaskFrontEndConfig,
    readContentPatientTaskFrontEndConfig,
    generalPatientTaskFrontEndConfig,
  ]),
  patientTaskNotificationFactories: new Set([followBasicExercisePlanTaskNotificationFactory]),
  taskSerialisationConfigs: new Set([
    followBasicExercisePlanTaskSerialisationConfig,
    readContentTaskSerialisationConfig,
    generalTaskSerialisationConfig,
  ]),
};
