import type { ZonedDateTime } from '@ql/core/dates';

import type { PatientTask } from './patient-task';

export interface CarePlanSection {
  readonly id: string;
  readonly whenCreated: ZonedDateTime;
  readonly whenUpdated: ZonedDateTime;
  readonly title: string;
  readonly clinicalDescription: string;
}

export interface CarePlan {
  readonly id: string;
  readonly whenCreated: ZonedDateTime;
  readonly sections: readonly CarePlanSection[];
}

export interface PatientPlan {
  readonly carePlan?: CarePlan;
  readonly patientTasks?: {
    readonly current: readonly PatientTask[];
    readonly archived: readonly PatientTask[];
  };
  /** Lets the platform answer that nothing has changed. */
  readonly eTag: string;
  readonly whenUpdated?: ZonedDateTime;
  readonly whenUpdatedInApp?: ZonedDateTime;
  readonly whenAcknowledged?: ZonedDateTime;
}
