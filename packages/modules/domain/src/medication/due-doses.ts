import {
  ChronoUnit,
  LocalDate,
  ZoneOffset,
  ZonedDateTime,
  type Clock,
  type LocalDateTime,
} from '@ql/core/dates';

import type {
  Administration,
  MissedAdministration,
  PendingAdministration,
} from './administrations';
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

/** A dose is a time of day: wherever the patient is, and in the hour that comes twice in autumn. */
const doseKey = (ownerId: string, when: LocalDateTime) =>
  `${ownerId}::${Math.floor(when.toEpochSecond(ZoneOffset.UTC) / 60)}`;

/** A record counts for its own schedule, and for any other of its product once its own has ended. */
export function answeredDoses(
  records: Iterable<DoseRecord>,
  schedules: readonly MedicationSchedule[],
): (schedule: MedicationSchedule, when: LocalDateTime) => boolean {
  const ended = new Set(schedules.flatMap(({ id, endDate }) => (endDate ? id : [])));
  const answered = new Set<string>();
  for (const { medicinalProduct, scheduleId, scheduledAt } of records) {
    if (!scheduleId || !scheduledAt) continue;
    const when = scheduledAt.toLocalDateTime();
    answered.add(doseKey(scheduleId, when));
    if (ended.has(scheduleId)) answered.add(doseKey(medicinalProduct.id, when));
  }
  return ({ id, medicinalProduct }, when) =>
    answered.has(doseKey(id, when)) || answered.has(doseKey(medicinalProduct.id, when));
}

const rhythmOf = (administration: ScheduledAdministration) =>
  administration.kind === 'DAILY'
    ? { days: 1, times: administration.times }
    : { days: 7 * administration.numberOfWeeks, times: [administration.time] };

function dosesOf(schedule: MedicationSchedule, first: LocalDate | undefined, clock: Clock) {
  const { startDate, endDate, scheduledAdministration } = schedule;
  const { days, times } = rhythmOf(scheduledAdministration);
  const start = startDate.toLocalDateTime().truncatedTo(ChronoUnit.SECONDS);
  const end = endDate?.toLocalDateTime();
  const today = LocalDate.now(clock);
  const last = end?.toLocalDate().isBefore(today) ? end.toLocalDate() : today;

  const doses: PendingAdministration[] = [];
  const startDay = start.toLocalDate();
  const skipped = first ? Math.max(0, startDay.until(first, ChronoUnit.DAYS)) : 0;
  let day = startDay.plusDays(Math.ceil(skipped / days) * days);
  for (; !day.isAfter(last); day = day.plusDays(days)) {
    for (const time of times) {
      const when = day.atTime(time.truncatedTo(ChronoUnit.SECONDS));
      if (when.isBefore(start) || (end && !when.isBefore(end))) continue;
      doses.push({ date: when.atZone(clock.zone()), schedule });
    }
  }
  return doses;
}

const productKey = ({ date, schedule }: PendingAdministration) =>
  doseKey(schedule.medicinalProduct.id, date.toLocalDateTime());

/** The doses until the end of today that nobody has recorded: all of them, or those since a day. */
export function pendingAdministrations(
  schedules: readonly MedicationSchedule[],
  records: Iterable<DoseRecord>,
  clock: Clock,
  first?: LocalDate,
): readonly PendingAdministration[] {
  const isAnswered = answeredDoses(records, schedules);
  const doses = schedules.flatMap((schedule) => dosesOf(schedule, first, clock));
  // Whoever ends a schedule and begins it anew is asked by the new one alone.
  const renewed = new Set(doses.filter(({ schedule }) => !schedule.endDate).map(productKey));
  return doses.filter(
    (dose) =>
      !isAnswered(dose.schedule, dose.date.toLocalDateTime()) &&
      !(dose.schedule.endDate && renewed.has(productKey(dose))),
  );
}
