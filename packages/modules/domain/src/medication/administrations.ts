import type { ZonedDateTime } from '@ql/core/dates';
import { random } from '@ql/platform/random';

import { checkQuantity } from './forms';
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

export function createAdministration(dose: Omit<Administration, 'id' | 'type'>): Administration {
  checkQuantity(dose.medicinalProduct, dose.quantity);
  return { id: random.uuid(), type: 'administration', ...dose };
}

export function createMissedAdministration(
  dose: Omit<MissedAdministration, 'id' | 'type'>,
): MissedAdministration {
  checkQuantity(dose.medicinalProduct, dose.quantity);
  return { id: random.uuid(), type: 'missedAdministration', ...dose };
}

export type AdministrationEvent = PendingAdministration | Administration | MissedAdministration;

export const isPendingAdministration = (
  event: AdministrationEvent,
): event is PendingAdministration => 'date' in event;

/** Scheduled or not. */
export const isTakenAdministration = (event: AdministrationEvent): event is Administration =>
  'type' in event && event.type === 'administration';

export const isMissedAdministration = (event: AdministrationEvent): event is MissedAdministration =>
  'type' in event && event.type === 'missedAdministration';

export const isAdhocAdministration = (event: AdministrationEvent): event is Administration =>
  isTakenAdministration(event) && !event.scheduledAt;

/** When the dose was due, or was taken where no schedule asked for it. */
export function timeOfAdministration(event: AdministrationEvent): ZonedDateTime {
  if (isPendingAdministration(event)) return event.date;
  if (event.scheduledAt) return event.scheduledAt;
  return (isTakenAdministration(event) && event.takenAt) || event.recordedAt;
}

export const productOfAdministration = (event: AdministrationEvent): MedicinalProduct =>
  isPendingAdministration(event) ? event.schedule.medicinalProduct : event.medicinalProduct;

export const quantityOfAdministration = (event: AdministrationEvent): number | undefined =>
  isPendingAdministration(event) ? event.schedule.scheduledAdministration.quantity : event.quantity;
