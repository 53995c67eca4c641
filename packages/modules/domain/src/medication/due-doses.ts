import { ChronoUnit, LocalDate, ZoneOffset, ZonedDateTime, type Clock } from '@ql/core/dates';

import type {
  Administration,
  MissedAdministration,
  PendingAdministration,
} from './administrations';
import type { MedicinalProduct } from './products';
import type { MedicationSchedule, ScheduledAdministration } from './schedule';

const MINUTES_BEFORE_DUE = 60;

/** From then on the patient can say whether the dose was taken or missed. */
export const whenRecordable = ({ date }: PendingAdministration) =>
  date.minusMinutes(MINUTES_BEFORE_DUE);

export const canRecordTakenOrMissedAdministration = (
  dose: PendingAdministration,
  clock: Clock,
): boolean => whenRecordable(dose).isBefore(ZonedDateTime.now(clock));

/** From midnight until the next one, or for an hour from now where that is later. */
export function todayBounds(clock: Clock) {
  const now = ZonedDateTime.now(clock);
  const earliest = now.truncatedTo(ChronoUnit.DAYS);
  const midnight = earliest.plusDays(1);
  const inAnHour = now.plusHours(1);
  return { earliest, latest: inAnHour.isAfter(midnight) ? inAnHour : midnight };
}

type DoseRecord = Administration | MissedAdministration;

/**
 * Doses are told by product and wall clock: one that was recorded before its schedule was amended is
 * not asked for again, and the hour that comes twice in autumn holds one dose.
 */
const keyOf = ({ id }: MedicinalProduct, time: ZonedDateTime) =>
  `${id}::${time.toLocalDateTime().toEpochSecond(ZoneOffset.UTC)}`;

export const isSameDose = (a: PendingAdministration, b: PendingAdministration) =>
  keyOf(a.schedule.medicinalProduct, a.date) === keyOf(b.schedule.medicinalProduct, b.date);

function recordedDoses(records: Iterable<DoseRecord>): ReadonlySet<string> {
  const keys = new Set<string>();
  for (const { medicinalProduct, scheduledAt } of records) {
    if (scheduledAt) keys.add(keyOf(medicinalProduct, scheduledAt));
  }
  return keys;
}

const rhythmOf = (administration: ScheduledAdministration) =>
  administration.kind === 'DAILY'
    ? { days: 1, times: administration.times }
    : { days: 7 * administration.numberOfWeeks, times: [administration.time] };

function dosesOf(schedule: MedicationSchedule, first: LocalDate | undefined, clock: Clock) {
  const { startDate, endDate, scheduledAdministration } = schedule;
  const { days, times } = rhythmOf(scheduledAdministration);
  const start = startDate.toLocalDateTime().truncatedTo(ChronoUnit.SECONDS);
  const today = LocalDate.now(clock);
  const midnight = today.plusDays(1).atStartOfDay(clock.zone());
  const end = endDate?.isBefore(midnight) ? endDate : midnight;

  const doses: PendingAdministration[] = [];
  const startDay = start.toLocalDate();
  const skipped = first ? Math.max(0, startDay.until(first, ChronoUnit.DAYS)) : 0;
  let day = startDay.plusDays(Math.ceil(skipped / days) * days);
  for (; !day.isAfter(today); day = day.plusDays(days)) {
    for (const time of times) {
      const when = day.atTime(time.truncatedTo(ChronoUnit.SECONDS));
      const date = when.atZone(clock.zone());
      if (!when.isBefore(start) && date.isBefore(end)) doses.push({ date, schedule });
    }
  }
  return doses;
}

/** The doses until the end of today that nobody has recorded: all of them, or those since a day. */
export function pendingAdministrations(
  schedules: readonly MedicationSchedule[],
  records: Iterable<DoseRecord>,
  clock: Clock,
  first?: LocalDate,
): readonly PendingAdministration[] {
  const recorded = recordedDoses(records);
  return schedules
    .flatMap((schedule) => dosesOf(schedule, first, clock))
    .filter(({ date, schedule }) => !recorded.has(keyOf(schedule.medicinalProduct, date)));
}
