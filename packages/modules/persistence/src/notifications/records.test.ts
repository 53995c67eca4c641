import { Clock, LocalDate, LocalDateTime, LocalTime, Period, ZonedDateTime } from '@ql/core/dates';
import { createNotificationSchedule, type Notification } from '@ql/domain/notifications';
import { expect, test } from 'vitest';

import { afterRestart, reopened } from '../testing';
import {
  StoredNotification,
  StoredNotificationSchedule,
  StoredSnoozedScheduledNotification,
} from '.';

const clockAt = (now: string) => {
  const time = ZonedDateTime.parse(now);
  return Clock.fixed(time.toInstant(), time.zone());
};

const scheduleFor = (clock: Clock) =>
  createNotificationSchedule({
    clock,
    id: 'schedule',
    type: 'Diary',
    frequency: Period.ofDays(1),
    start: LocalDate.parse('2024-03-01'),
    when: LocalTime.parse('01:30'),
    template: { route: 'External', actionURL: 'diaries/BLADDER/open', userDismissible: true },
  });

test('after a restart a reminder comes when it did before, also when the clocks change', async () => {
  const schedule = scheduleFor(clockAt('2024-03-01T09:00Z'));
  const row = StoredNotificationSchedule.from(schedule);
  const database = await reopened((database) => database.create(StoredNotificationSchedule, row));
  const times = [
    ['2024-03-30T23:00Z[Europe/London]', '2024-03-31T01:30', '2024-03-30T01:30'],
    ['2024-03-31T03:00+01:00[Europe/London]', '2024-04-01T01:30', '2024-03-31T01:30'],
    ['2024-10-27T01:29+01:00[Europe/London]', '2024-10-27T01:30', '2024-10-27T01:30'],
    ['2024-10-27T01:29Z[Europe/London]', '2024-10-27T01:30', '2024-10-27T01:30'],
    ['2024-10-27T01:31Z[Europe/London]', '2024-10-28T01:30', '2024-10-27T01:30'],
  ] as const;
  for (const [now, next, today] of times) {
    const clock = clockAt(now);
    const [stored] = database
      .objects(StoredNotificationSchedule)
      .map((row) => row.toDomainObject(clock));
    expect(stored).toEqual(schedule);
    for (const reminder of [scheduleFor(clock), stored]) {
      expect(reminder?.getNext().when.toString()).toBe(next);
      expect(reminder?.getToday()?.when.toString()).toBe(today);
    }
  }
});

test('one-off and snoozed notifications', async () => {
  const clock = clockAt('2024-03-05T09:30Z');
  const when = LocalDateTime.parse('2024-03-05T10:15');
  const notification: Notification = {
    id: 'notification',
    type: 'Message',
    when,
    route: 'Internal',
    userDismissible: false,
  };
  const withEmptyLink = { ...notification, actionURL: '' };
  expect(await afterRestart(StoredNotification, withEmptyLink)).toEqual(notification);
  const snoozed = { id: 's', snoozedUntil: when, notificationSchedule: scheduleFor(clock) };
  expect(await afterRestart(StoredSnoozedScheduledNotification, snoozed, clock)).toEqual(snoozed);
});

test('a stored frequency that leads nowhere fails instead of going on for ever', () => {
  const clock = clockAt('2024-03-05T09:30Z');
  const row = StoredNotificationSchedule.from(scheduleFor(clock));
  const restore = () => StoredNotificationSchedule.restore({ ...row, frequency: 'P0D' }, clock);
  expect(restore).toThrow('A reminder cannot repeat every P0D');
});
