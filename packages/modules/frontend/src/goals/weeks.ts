import { ChronoUnit, DayOfWeek, type LocalDate, mondayOf } from '@ql/core/dates';
import { formatDate } from '@ql/core/formatting';
import type { GoalCompletedTask } from '@ql/domain/goals';

/** "Jan 26 to Feb 1", and the year where it isn't the present one. */
function weekLabel(monday: LocalDate, today: LocalDate): string {
  const sunday = monday.plusDays(6);
  const isOneMonth = monday.month() === sunday.month();
  const end = formatDate(sunday, isOneMonth ? 'd' : 'MMM d');
  const year = monday.year() === today.year() ? '' : ` ${sunday.year()}`;
  return `${formatDate(monday, 'MMM d')} to ${end}${year}`;
}

export interface Week {
  readonly monday: LocalDate;
  readonly label: string;
}

/** The weeks of a goal, from the one in which it was created. */
export function weeksSince(created: LocalDate, today: LocalDate): readonly Week[] {
  const first = mondayOf(created);
  // Whoever travels west can be a day before the goal.
  const later = Math.max(first.until(mondayOf(today), ChronoUnit.WEEKS), 0);
  return Array.from({ length: later + 1 }, (_, place) => {
    const monday = first.plusWeeks(place);
    return { monday, label: `Week ${place + 1}, ${weekLabel(monday, today)}` };
  });
}

export type DailyTaskState = 'completed' | 'failed' | 'unset' | 'unavailable';

export interface TaskDay {
  readonly date: LocalDate;
  readonly state: DailyTaskState;
}

interface Entries {
  readonly completed: readonly GoalCompletedTask[];
  readonly failed: readonly GoalCompletedTask[];
}

/** Progress can be recorded from the day on which the goal was created until today. */
export function daysOfWeek(
  monday: LocalDate,
  { completed, failed }: Entries,
  created: LocalDate,
  today: LocalDate,
): readonly TaskDay[] {
  const stateOf = (date: LocalDate): DailyTaskState => {
    const isOfDay = ({ taskDate }: GoalCompletedTask) => taskDate.equals(date);
    if (date.isBefore(created) || date.isAfter(today)) return 'unavailable';
    if (completed.some(isOfDay)) return 'completed';
    return failed.some(isOfDay) ? 'failed' : 'unset';
  };
  return DayOfWeek.values().map((_, place) => {
    const date = monday.plusDays(place);
    return { date, state: stateOf(date) };
  });
}
