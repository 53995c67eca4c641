import type { PatientTaskConfig } from '@ql/frontend/start-up';

export const taskQuenlowAppConfig: PatientTaskConfig = {
  patientTaskFrontendConfigs: new Set(),
  patientTaskNotificationFactories: new Set(),
  taskSerialisationConfigs: new Set(),
};
