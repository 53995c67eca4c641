import {
  exerciseTaskSerialisationConfig,
  generalTaskSerialisationConfig,
  readContentTaskSerialisationConfig,
} from '@ql/api/patient-plan';
import { exerciseTaskNotificationFactory } from '@ql/application/patient-plan';
import { exerciseTaskLook, generalTaskLook, readContentTaskLook } from '@ql/frontend/patient-plan';
import type { Catalogue } from '@ql/frontend/start-up';

type PatientTasks = Pick<
  Catalogue,
  'patientTasks' | 'patientTaskNotifications' | 'taskSerialisationConfigs'
>;

export const patientTasks: PatientTasks = {
  patientTasks: [exerciseTaskLook, readContentTaskLook, generalTaskLook],
  patientTaskNotifications: [exerciseTaskNotificationFactory],
  taskSerialisationConfigs: [
    exerciseTaskSerialisationConfig,
    readContentTaskSerialisationConfig,
    generalTaskSerialisationConfig,
  ],
};
