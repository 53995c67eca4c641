import type { ZonedDateTime } from '@ql/core/dates';

import type { MedicinalProduct } from './products';
import type { MedicationSchedule } from './schedule';

/** A dose taken: a scheduled one, or one taken as required at a time that the patient gives. */
export interface Administration {
  readonly id: string;
  readonly type: 'administration';
  readonly recordedAt: ZonedDateTime;
  readonly takenAt?: ZonedDateTime;
  readonly scheduleId?: string;
  readonly scheduledAt?: ZonedDateTime;
  readonly medicinalProduct: MedicinalProduct;
  readonly quantity?: number;
}

export interface MissedAdministration {
  readonly id: string;
  readonly type: 'missedAdministration';
  readonly recordedAt: ZonedDateTime;
  readonly scheduleId: string;
  readonly scheduledAt: ZonedDateTime;
  readonly medicinalProduct: MedicinalProduct;
  readonly quantity?: number;
}

/** A dose that is due and not yet recorded. It is told from others by identity. */
export interface PendingAdministration {
  readonly date: ZonedDateTime;
  readonly schedule: MedicationSchedule;
}
