/*
 * Converts stored reminders, which are daily or weekly, into times with their days of the week,
 * and gives the form its checks on edited times. A weekly reminder takes its day from its start
 * date. Reminders at the same time are merged into one entry where their days allow it.
 */
import { DayOfWeek, LocalTime, Period } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import type { NotificationSchedule } from '@ql/domain/notifications';
import {
  isPeriodicFrequency,
  type Frequency,
  type PatientTaskNotificationSchedule,
} from '@ql/domain/patient-plan';
import { groupBy } from '@ql/state/kit';
import type { WeeklyTimeSchedule } from '@ql/state/patient-plan';

/** The time is missing until the patient has chosen it. */
export interface EditedTime {
  readonly time?: LocalTime;
  readonly days: readonly DayOfWeek[];
}

const everyDay = Period.ofDays(1);
const everyWeek = Period.ofWeeks(1);

/** Other frequencies can't be chosen in this version. */
export const isSupportedFrequency = (frequency: Frequency) =>
  isPeriodicFrequency(frequency) &&
  (frequency.period.equals(everyDay) || frequency.period.equals(everyWeek));

function daysOf({ frequency, start }: NotificationSchedule): readonly DayOfWeek[] {
  // A daily reminder counts for the whole week. Anything but daily or weekly throws, so it can't
  // be dropped unnoticed.
  if (frequency.equals(everyDay)) return DayOfWeek.values();
  if (frequency.equals(everyWeek)) return [start.dayOfWeek()];
  throw new IllegalArgumentError(
    `Unsupported task notification schedule frequency ${frequency.toString()}`,
  );
}

/** The reminders of a task by their times, the earliest first. A day that one time has twice stands twice. */
export function weeklyTimesOf(
  schedules: readonly PatientTaskNotificationSchedule[],
): readonly WeeklyTimeSchedule[] {
  const reminders = schedules
    .map(({ notificationSchedule }) => notificationSchedule)
    .toSorted((a, b) => a.when.compareTo(b.when));
  // Grouped by text, since separate `LocalTime` objects for one time are not the same key. The
  // groups keep the sorted order.
  const byTime = groupBy(reminders, ({ when }) => when.toString());
  return [...byTime].flatMap(([time, ofTime]) => {
    const days = ofTime.flatMap(daysOf);
    const timesOn = (day: DayOfWeek) => days.filter((other) => other === day).length;
    // The day that occurs most often sets the number of entries. Daily plus weekly on Monday
    // counts Monday twice, giving 2: place 0 takes the days counted more than 0 times, all seven,
    // and place 1 just Monday.
    const panels = Math.max(...days.map(timesOn));
    return Array.from({ length: panels }, (_, place) => ({
      time: LocalTime.parse(time),
      days: DayOfWeek.values().filter((day) => timesOn(day) > place),
    }));
  });
}

/**
 * A type guard, so filtering with it yields entries that can be saved without a cast.
 */
export const isComplete = <Edited extends EditedTime>(
  edited: Edited,
): edited is Edited & WeeklyTimeSchedule => edited.time !== undefined && edited.days.length > 0;

/**
 * Reduces the values to text, which leaves out other fields such as a panel's key; a missing time
 * becomes null.
 */
const textOf = (times: readonly EditedTime[]) =>
  JSON.stringify(times.map(({ time, days }) => [time?.toString(), days.map(String)]));

export const areSameTimes = (a: readonly EditedTime[], b: readonly EditedTime[]) =>
  textOf(a) === textOf(b);
