import type { LocalTime, ZonedDateTime } from '@ql/core/dates';

import type { NotificationSchedule } from '../notifications';
import type { MedicinalProduct, UserMedicationName } from './products';

export const ScheduledAdministrationKind = { DAILY: 'DAILY', WEEKLY: 'WEEKLY' } as const;
export type ScheduledAdministrationKind = keyof typeof ScheduledAdministrationKind;

export interface DailyScheduledAdministration {
  readonly kind: 'DAILY';
  readonly times: readonly LocalTime[];
  readonly quantity?: number;
  readonly notificationSchedules: readonly NotificationSchedule[];
}

export interface WeeklyScheduledAdministration {
  readonly kind: 'WEEKLY';
  readonly time: LocalTime;
  /** From one dose to the next. */
  readonly numberOfWeeks: number;
  readonly quantity?: number;
  readonly notificationSchedule?: NotificationSchedule;
}

export type ScheduledAdministration = DailyScheduledAdministration | WeeklyScheduledAdministration;

export interface MedicationSchedule {
  readonly id: string;
  readonly startDate: ZonedDateTime;
  readonly endDate?: ZonedDateTime;
  readonly medicinalProduct: MedicinalProduct;
  readonly scheduledAdministration: ScheduledAdministration;
}

/** One entry of the patient's medication list. */
export interface UserMedication {
  readonly product: MedicinalProduct;
  readonly knownAs?: UserMedicationName;
  readonly schedule?: MedicationSchedule;
}
