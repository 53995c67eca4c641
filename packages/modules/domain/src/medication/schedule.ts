import type { LocalTime, ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import { random } from '@ql/platform/random';

import type { NotificationSchedule } from '../notifications';
import { checkQuantity } from './forms';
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

export function createDailyScheduledAdministration(
  times: readonly LocalTime[],
  quantity?: number,
): DailyScheduledAdministration {
  if (times.length === 0) throw new IllegalArgumentError('You must provide at least one time');
  const isFirst = (time: LocalTime, place: number) =>
    times.findIndex((other) => other.equals(time)) === place;
  return { kind: 'DAILY', times: times.filter(isFirst), quantity, notificationSchedules: [] };
}

export const isNumberOfWeeks = (number: number) =>
  Number.isInteger(number) && number >= 1 && number <= 52;

export function createWeeklyScheduledAdministration(
  time: LocalTime,
  numberOfWeeks: number,
  quantity?: number,
): WeeklyScheduledAdministration {
  if (!isNumberOfWeeks(numberOfWeeks)) {
    throw new IllegalArgumentError('numberOfWeeks must be a whole number between 1 and 52');
  }
  return { kind: 'WEEKLY', time, numberOfWeeks, quantity };
}

export function createMedicationSchedule(
  schedule: Omit<MedicationSchedule, 'id' | 'endDate'>,
): MedicationSchedule {
  checkQuantity(schedule.medicinalProduct, schedule.scheduledAdministration.quantity);
  return { id: random.uuid(), ...schedule };
}

export const remindersOfSchedule = ({
  scheduledAdministration: administration,
}: MedicationSchedule): readonly NotificationSchedule[] =>
  administration.kind === 'DAILY'
    ? administration.notificationSchedules
    : [administration.notificationSchedule].filter((reminder) => reminder !== undefined);

/** The link to the doses of a schedule that wait to be recorded. */
export const pendingAdministrationUrl = ({ id }: MedicationSchedule) =>
  `medication/schedule/${id}/pending-administrations`;

export const schedulesOf = (userMedication: readonly UserMedication[]) =>
  userMedication.flatMap(({ schedule }) => schedule ?? []);

/** What the patient calls it. */
export const nameOfMedication = ({ knownAs, product }: UserMedication) =>
  knownAs?.name || product.name;
