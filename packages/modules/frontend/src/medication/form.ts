import { ChronoUnit, LocalDate, ZonedDateTime, type Clock, type LocalTime } from '@ql/core/dates';
import { formatDate, formatTime, withCapital } from '@ql/core/formatting';
import {
  createAdministration,
  createDailyScheduledAdministration,
  createMedicationSchedule,
  createWeeklyScheduledAdministration,
  describeDosagesAndRoutes,
  describeForm,
  isNumberOfWeeks,
  requiresQuantity,
  summariseSchedule,
  type Administration,
  type MedicationSchedule,
  type MedicinalProduct,
  type ScheduledAdministration,
  type UserMedication,
} from '@ql/domain/medication';

import { plainNumber } from '../questions/typed-values';

/** How often the patient takes it. */
export type Frequency = 'ADHOC' | 'DAILY' | 'WEEKLY' | 'NUMBER_OF_WEEKS';

/** What the form is about; it stays the same while the form is open. */
export interface MedicationToRecord {
  readonly purpose: 'add' | 'record' | 'amend';
  readonly product: MedicinalProduct;
  /** What the patient calls it. */
  readonly name: string;
  /** The one to be replaced. */
  readonly schedule?: MedicationSchedule;
}

/** What the patient has chosen so far. */
export interface MedicationForm {
  readonly frequency?: Frequency | undefined;
  /** Of a dose taken as required, when it was taken. */
  readonly start: ZonedDateTime;
  readonly times: readonly LocalTime[];
  /** As typed. */
  readonly weeks: string;
  readonly quantity: number;
}

/** What each field of the form is given. */
export interface FieldInputs {
  readonly medication: MedicationToRecord;
  readonly form: MedicationForm;
  readonly change: (changed: Partial<MedicationForm>) => void;
}

const frequencyOf = (administration: ScheduledAdministration): Frequency => {
  if (administration.kind === 'DAILY') return 'DAILY';
  return administration.numberOfWeeks === 1 ? 'WEEKLY' : 'NUMBER_OF_WEEKS';
};

export function initialForm(
  { purpose, schedule }: MedicationToRecord,
  clock: Clock,
): MedicationForm {
  const empty = { start: ZonedDateTime.now(clock), times: [], weeks: '', quantity: 0 };
  if (purpose === 'record') return { ...empty, frequency: 'ADHOC' };
  if (!schedule) return empty;
  const { startDate, scheduledAdministration: administration } = schedule;
  const filled = {
    ...empty,
    start: startDate,
    frequency: frequencyOf(administration),
    quantity: administration.quantity ?? 0,
  };
  if (administration.kind === 'DAILY') return { ...filled, times: administration.times };
  const { time, numberOfWeeks } = administration;
  return {
    ...filled,
    start: startDate.withHour(time.hour()).withMinute(time.minute()),
    weeks: numberOfWeeks === 1 ? '' : String(numberOfWeeks),
  };
}

export const withTime = (times: readonly LocalTime[], added: LocalTime) =>
  times.some((time) => time.equals(added))
    ? times
    : [...times, added].toSorted((a, b) => a.compareTo(b));

const readWeeks = (weeks: string) => Number.parseFloat(plainNumber(weeks));

export const areWeeksValid = (weeks: string) => isNumberOfWeeks(readWeeks(weeks));

/** Between which times a dose taken as required may lie. */
export function adhocBounds(clock: Clock) {
  const now = ZonedDateTime.now(clock);
  return {
    earliest: now.minusMonths(1).truncatedTo(ChronoUnit.DAYS),
    latest: now.plusMinutes(30),
  };
}

interface Problem {
  readonly title: string;
  readonly message: string;
}

const incomplete = {
  add: {
    title: 'Invalid Scheduled Medication',
    message: 'Please ensure that you have completed all fields.',
  },
  record: {
    title: 'Invalid Medication',
    message: 'Please ensure that you have completed all fields.',
  },
  amend: {
    title: 'Invalid Scheduled Medication',
    message: 'Please ensure that you have completed all fields correctly.',
  },
};

/** What keeps the form from being stored, as long as the patient takes these medicines. */
export function problemOf(
  { purpose, product, schedule }: MedicationToRecord,
  { frequency, start, times, weeks, quantity }: MedicationForm,
  clock: Clock,
  current: readonly UserMedication[],
): Problem | undefined {
  // Another tab may have amended it: a second successor would run beside the first.
  if (schedule && !current.some((taken) => taken.schedule?.id === schedule.id)) {
    return {
      title: 'Schedule has ended',
      message: 'This medication schedule is no longer in use.',
    };
  }
  const isAdhoc = frequency === 'ADHOC';
  const isWeekly = frequency === 'WEEKLY' || frequency === 'NUMBER_OF_WEEKS';
  if (purpose === 'amend' && isWeekly && start.isBefore(ZonedDateTime.now(clock))) {
    return {
      title: 'Invalid Schedule Time',
      message: 'Please ensure that the medication time is in the future.',
    };
  }
  const isComplete =
    frequency !== undefined &&
    (quantity > 0 || !requiresQuantity(product)) &&
    (frequency !== 'DAILY' || times.length > 0) &&
    (frequency !== 'NUMBER_OF_WEEKS' || areWeeksValid(weeks));
  if (!isComplete) return incomplete[isAdhoc ? 'record' : purpose];

  const { earliest, latest } = adhocBounds(clock);
  if (isAdhoc && (start.isBefore(earliest) || start.isAfter(latest))) {
    return {
      title: 'Invalid date or time',
      message:
        'The date should not be over a month in the past, or more than 30 minutes in the future.',
    };
  }
  return undefined;
}

const quantityOf = ({ quantity }: MedicationForm) => quantity || undefined;

export const createAdhocDose = (
  { product }: MedicationToRecord,
  form: MedicationForm,
  clock: Clock,
): Administration =>
  createAdministration({
    medicinalProduct: product,
    quantity: quantityOf(form),
    takenAt: form.start,
    recordedAt: ZonedDateTime.now(clock),
  });

/** A daily schedule that replaces another begins at once, where that one ends. */
export function createSchedule(
  { product, purpose }: MedicationToRecord,
  form: MedicationForm,
  now: ZonedDateTime,
): MedicationSchedule {
  const { frequency, start, times, weeks } = form;
  const quantity = quantityOf(form);
  if (frequency === 'DAILY') {
    return createMedicationSchedule({
      startDate: purpose === 'amend' ? now : start.truncatedTo(ChronoUnit.DAYS),
      medicinalProduct: product,
      scheduledAdministration: createDailyScheduledAdministration(times, quantity),
    });
  }
  const startDate = start.truncatedTo(ChronoUnit.MINUTES);
  const numberOfWeeks = frequency === 'WEEKLY' ? 1 : readWeeks(weeks);
  return createMedicationSchedule({
    startDate,
    medicinalProduct: product,
    scheduledAdministration: createWeeklyScheduledAdministration(
      startDate.toLocalTime(),
      numberOfWeeks,
      quantity,
    ),
  });
}

function dayLabel(moment: ZonedDateTime, clock: Clock): string {
  const day = moment.toLocalDate();
  const today = LocalDate.now(clock);
  if (day.equals(today)) return 'today';
  if (day.equals(today.plusDays(1))) return 'tomorrow';
  return formatDate(day, 'dd MMMM yyyy');
}

export const unitsOf = (product: MedicinalProduct, quantity: number) =>
  quantity === 1 ? describeForm(product) : `${describeForm(product)}s`;

/** "1.5 tablets ", or nothing where doses are not counted. */
const amountOf = (product: MedicinalProduct, quantity: number) =>
  requiresQuantity(product) ? `${quantity} ${unitsOf(product, quantity)} ` : '';

export const startLabel = (start: ZonedDateTime, clock: Clock) =>
  `starting ${dayLabel(start, clock)}`;

export const startLabelWithTime = (start: ZonedDateTime, clock: Clock) =>
  `${startLabel(start, clock)} at ${formatTime(start)}`;

export const adhocLabel = (
  { product }: MedicationToRecord,
  { start, quantity }: MedicationForm,
  clock: Clock,
) => `taken ${amountOf(product, quantity)}${dayLabel(start, clock)} at ${formatTime(start)}`;

export function dailyTimeLabel(product: MedicinalProduct, quantity: number, time: LocalTime) {
  const amount = amountOf(product, quantity);
  return amount ? `${amount}at ${formatTime(time)}` : formatTime(time);
}

export const scheduleConfirmation = (name: string, schedule: MedicationSchedule, clock: Clock) =>
  [
    'Please check the medication and schedule you provided:',
    '',
    `${name}.`,
    `Containing: ${describeDosagesAndRoutes(schedule.medicinalProduct)}`,
    `${summariseSchedule(schedule)}, ${startLabel(schedule.startDate, clock)}.`,
    '',
    'This entry will not be reviewed and medications should be taken as advised by a medical professional.',
    '',
    'This service should not be used as your primary method of adhering to your medication schedule.',
  ].join('\n');

export const adhocConfirmation = (
  medication: MedicationToRecord,
  form: MedicationForm,
  clock: Clock,
) =>
  [
    'Please review the medication information that you provided:',
    '',
    `${medication.name}.`,
    `Containing: ${describeDosagesAndRoutes(medication.product)}`,
    '',
    withCapital(adhocLabel(medication, form, clock)),
  ].join('\n');
