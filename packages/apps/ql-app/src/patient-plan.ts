import {
  followBasicExercisePlanTaskSerialisationConfig,
  generalTaskSerialisationConfig,
  readContentTaskSerialisationConfig,
} from '@ql/api/patient-plan';
import { followBasicExercisePlanTaskNotificationFactory } from '@ql/application/patient-plan';
import {
  followBasicExercisePlanPatientTaskFrontEndConfig,
  generalPatientTaskFrontEndConfig,
  readContentPatientTaskFrontEndConfig,
} from '@ql/frontend/patient-plan';
import type { Catalogue } from '@ql/frontend/start-up';

type PatientTasks = Pick<
  Catalogue,
  'patientTasks' | 'patientTaskNotifications' | 'taskSerialisationConfigs'
>;

export const patientTasks: PatientTasks = {
  patientTasks: [
    followBasicExercisePlanPatientTaskFrontEndConfig,
    readContentPatientTaskFrontEndConfig,
    generalPatientTaskFrontEndConfig,
  ],
  patientTaskNotifications: [followBasicExercisePlanTaskNotificationFactory],
  taskSerialisationConfigs: [
    followBasicExercisePlanTaskSerialisationConfig,
    readContentTaskSerialisationConfig,
    generalTaskSerialisationConfig,
  ],
};
