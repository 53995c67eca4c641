import { boundClock } from '@ql/core/container';
import { LocalDate, ZonedDateTime } from '@ql/core/dates';
import { formatDate } from '@ql/core/formatting';
import {
  isPendingAdministration,
  timeOfAdministration,
  type AdministrationEvent,
} from '@ql/domain/medication';
import { todaySelector } from '@ql/state/day';
import { groupBy, latestFirst, oldestFirst } from '@ql/state/kit';
import {
  administrationsSelector,
  pendingAdministrationsSelector,
  userMedicationSelector,
} from '@ql/state/medication';
import type { RootState } from '@ql/state/store';
import { createSelector } from 'reselect';

export const keyOfAdministration = (event: AdministrationEvent): string =>
  isPendingAdministration(event) ? `${event.schedule.id}::${event.date.toString()}` : event.id;

const dayOf = (event: AdministrationEvent) =>
  timeOfAdministration(event).toLocalDate().toEpochDay();

/** What the patient takes at present. */
export const getCurrentUserMedication = createSelector(userMedicationSelector, (medication) => {
  const now = ZonedDateTime.now(boundClock());
  return medication.filter(({ schedule }) => !schedule?.endDate || schedule.endDate.isAfter(now));
});

/** The doses of today, recorded or not. */
export const getAllTodaysAdministrationEvents = createSelector(
  [pendingAdministrationsSelector, administrationsSelector, todaySelector],
  (pending, administrations, today): readonly AdministrationEvent[] =>
    oldestFirst(
      [...pending, ...administrations].filter((event) => dayOf(event) === today?.toEpochDay()),
      timeOfAdministration,
    ),
);

/** As far back as it is known. */
export const getAdministrationHistory = createSelector(
  [
    administrationsSelector,
    pendingAdministrationsSelector,
    ({ medication }: RootState) => medication.history,
  ],
  (administrations, pending, history): readonly AdministrationEvent[] => {
    if (!history) return [];
    const first = history.isWhole ? -Infinity : history.since.toEpochDay();
    const known = [...administrations, ...pending].filter((event) => dayOf(event) >= first);
    return latestFirst(known, timeOfAdministration);
  },
);

/** Sections in the order of their first events, by the number of the day. */
export const groupByDay = <Event extends AdministrationEvent>(events: readonly Event[]) =>
  Array.from(groupBy(events, dayOf), ([day, data]) => ({ day, data }));

/** For years of days only those are written that are drawn. */
export function titleOfDay(day: number, today: LocalDate, pattern: string): string {
  if (day === today.toEpochDay()) return 'Today';
  if (day === today.toEpochDay() - 1) return 'Yesterday';
  return formatDate(LocalDate.ofEpochDay(day), pattern);
}
