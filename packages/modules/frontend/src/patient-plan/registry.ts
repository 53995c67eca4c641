import { createRegistry } from '@ql/core/registries';
import type { PatientTask } from '@ql/domain/patient-plan';
import type { ComponentType } from 'react';

import type { IconType } from '../widgets';

export interface PatientTaskInputs {
  readonly patientTask: PatientTask;
}

type PatientTaskView = ComponentType<PatientTaskInputs>;

export interface PatientTaskFrontendConfig {
  readonly taskType: string;
  readonly SummaryItemComponent: PatientTaskView;
  readonly activity: { readonly Icon: IconType; readonly label: string };
  /** Only for tasks that the patient can be reminded of. */
  readonly schedule?: {
    readonly setScheduleScreenTitle: string;
    readonly amendScheduleScreenTitle: string;
    readonly scheduleInformation: string;
    readonly SuggestedFrequencyComponent: PatientTaskView;
  };
}

const configs = createRegistry<string, PatientTaskFrontendConfig>({
  missing: (taskType) => `No PatientTaskFrontendConfig for ${taskType}`,
});

export const registerPatientTaskFrontendConfig = (config: PatientTaskFrontendConfig) =>
  configs.register(config.taskType, config);
export const { find: getPatientTaskFrontendConfig } = configs;
