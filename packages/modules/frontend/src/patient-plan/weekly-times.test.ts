/*
 * Checks how stored reminders become weekly times: their order, the handling of a repeated day,
 * and the refusal of other frequencies.
 */
import { Clock, LocalDate, LocalTime, Period } from '@ql/core/dates';
import { createNotificationSchedule } from '@ql/domain/notifications';
import { expect, test } from 'vitest';

import { weeklyTimesOf } from './weekly-times';

/**
 * The start date is a Monday, which is why a weekly reminder is expected on MONDAY.
 */
const scheduleOf = (time: string, frequency: Period) => ({
  id: time,
  patientTaskId: 'task',
  notificationSchedule: createNotificationSchedule({
    clock: Clock.systemUTC(),
    id: time,
    type: 'BasicExercise',
    frequency,
    start: LocalDate.parse('2026-01-05'),
    when: LocalTime.parse(time),
    template: { route: 'External', userDismissible: true },
  }),
});

test('reminders by their times; a day that one time has twice stands twice', () => {
  // The latest time comes first, so the result shows the sorting. The daily and the weekly
  // reminder at 09:00 overlap on Monday, which needs a second entry.
  const stored = [
    scheduleOf('18:30', Period.ofWeeks(1)),
    scheduleOf('09:00', Period.ofDays(1)),
    scheduleOf('09:00', Period.ofWeeks(1)),
  ];
  const times = weeklyTimesOf(stored).map(({ time, days }) => [time.toString(), days.join()]);
  const everyDay = 'MONDAY,TUESDAY,WEDNESDAY,THURSDAY,FRIDAY,SATURDAY,SUNDAY';
  expect(times).toEqual([
    ['09:00', everyDay],
    ['09:00', 'MONDAY'],
    ['18:30', 'MONDAY'],
  ]);
  expect(() => weeklyTimesOf([scheduleOf('09:00', Period.ofDays(14))])).toThrow(
    'Unsupported task notification schedule frequency P14D',
  );
});
