/*
 * Keeps, under the `taskType` string, what the front end needs to show a task of that type. A look
 * is stored under its own `taskType` and fetched by the same string, so that string must equal the
 * `type` of the tasks it is meant for.
 */
import { createRegistry } from '@ql/core/registries';
import type { PatientTask } from '@ql/domain/patient-plan';
import type { ComponentType } from 'react';

import type { IconType } from '../widgets';

export interface PatientTaskInputs {
  readonly patientTask: PatientTask;
}

type PatientTaskView = ComponentType<PatientTaskInputs>;

export interface PatientTaskLook {
  readonly taskType: string;
  readonly SummaryItemComponent: PatientTaskView;
  /**
   * `PatientTaskPanel` reads the icon and label from here to head its frame.
   */
  readonly activity: { readonly Icon: IconType; readonly label: string };
  /** Only for tasks that the patient can be reminded of. */
  readonly schedule?: {
    readonly setScheduleScreenTitle: string;
    readonly amendScheduleScreenTitle: string;
    readonly scheduleInformation: string;
    readonly SuggestedFrequencyComponent: PatientTaskView;
  };
}

const looks = createRegistry<string, PatientTaskLook>({
  missing: (taskType) => `No PatientTaskFrontendConfig for ${taskType}`,
});

export const registerPatientTaskLook = (look: PatientTaskLook) =>
  looks.register(look.taskType, look);
export const { find: patientTaskLook } = looks;
