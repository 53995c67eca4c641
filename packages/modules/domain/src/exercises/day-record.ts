import type { LocalDate, ZonedDateTime } from '@ql/core/dates';

import type { PatientTask } from '../patient-plan';

export interface BEPDayRecordExercise {
  readonly id: string;
  /** The exercise's place in the task's plan. */
  readonly exerciseIndex: number;
  readonly whenRecorded: ZonedDateTime;
}

/** What was done on one day of a basic exercise plan. */
export interface BEPDayRecord {
  readonly patientTask: PatientTask;
  readonly day: LocalDate;
  readonly exerciseRecords: readonly BEPDayRecordExercise[];
}
