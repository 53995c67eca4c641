import type { ZonedDateTime } from '@ql/core/dates';

export interface CBTSymptomObservation {
  readonly id: string;
  readonly whenObserved: ZonedDateTime;
  /** From 0 to 10. */
  readonly intensity: number;
}

export interface CBTSymptomTracker {
  readonly id: string;
  readonly instructions?: string;
  readonly start: ZonedDateTime;
  readonly end?: ZonedDateTime;
  readonly observations: readonly CBTSymptomObservation[];
  readonly symptom: { readonly name: string; readonly situation: string };
  /** Where the platform keeps it, once it has accepted the start. */
  readonly location?: string;
}
