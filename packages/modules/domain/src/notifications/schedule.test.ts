import { Clock, Instant, LocalDateTime, Period, ZoneId } from '@ql/core/dates';
import { expect, test, vi } from 'vitest';

import { createNotificationSchedule } from '.';

const clockAt = (now: string) => Clock.fixed(Instant.parse(now), ZoneId.UTC);

function scheduleOf(frequency: string, first: string, clock = clockAt('2024-03-05T08:00:00Z')) {
  const start = LocalDateTime.parse(first);
  return createNotificationSchedule({
    clock,
    id: 'schedule',
    type: 'Diary',
    frequency: Period.parse(frequency),
    start: start.toLocalDate(),
    when: start.toLocalTime(),
    template: { route: 'External', userDismissible: true },
  });
}

test.each([
  ['before the time', 'P1D', '2024-03-05T09:00', '2024-03-05T08:00', '2024-03-05T09:00'],
  ['at the time', 'P1D', '2024-03-05T09:00', '2024-03-05T09:00', '2024-03-06T09:00'],
  ['after the time', 'P1D', '2024-03-05T09:00', '2024-03-05T10:00', '2024-03-06T09:00'],
  ['a start in the future', 'P1D', '2024-04-01T09:00', '2024-03-05T10:00', '2024-04-01T09:00'],
  ['ten years later', 'P3D', '2014-03-05T09:00', '2024-03-05T10:00', '2024-03-06T09:00'],
  ['weekly', 'P7D', '2024-03-05T09:00', '2024-03-13T08:00', '2024-03-19T09:00'],
  ['monthly from the 31st', 'P1M', '2024-01-31T09:00', '2024-02-29T09:00', '2024-03-29T09:00'],
  ['a month and a day', 'P1M1D', '2024-01-31T09:00', '2024-03-01T09:00', '2024-04-02T09:00'],
])('the next occurrence, %s', (_, frequency, first, after, expected) => {
  const schedule = scheduleOf(frequency, first);
  expect(schedule.getNext(LocalDateTime.parse(after)).when.toString()).toBe(expected);
});

test('an occurrence that was given answers for its own time, and a far one for no earlier time', () => {
  const schedule = scheduleOf('P1D', '2024-03-01T09:00');
  const far = schedule.getNext(LocalDateTime.parse('2024-12-24T10:00'));
  expect(schedule.getNext(far.when)).toBe(far);
  expect(schedule.getNext(far.when.plusNanos(1)).when.toString()).toBe('2024-12-26T09:00');
  expect(schedule.getNext().when.toString()).toBe('2024-03-05T09:00');
});

test.each([
  ['later today', 'P1D', '2024-03-01T09:00', true],
  ['earlier today', 'P1D', '2024-03-01T07:00', true],
  ['at midnight', 'P1D', '2024-03-01T00:00', true],
  ['first today at midnight', 'P7D', '2024-03-05T00:00', true],
  ['weekly on another day', 'P7D', '2024-03-04T09:00', false],
  ['a start tomorrow', 'P1D', '2024-03-06T09:00', false],
])('today has an occurrence: %s', (_, frequency, first, expected) => {
  const today = scheduleOf(frequency, first).getToday();
  expect(today?.when.toLocalDate().toString()).toBe(expected ? '2024-03-05' : undefined);
});

test('the answer for today changes with the day', () => {
  const clock = clockAt('2024-03-05T08:00:00Z');
  const schedule = scheduleOf('P7D', '2024-03-06T09:00', clock);
  expect(schedule.getToday()).toBeUndefined();
  vi.spyOn(clock, 'instant').mockReturnValue(Instant.parse('2024-03-06T10:00:00Z'));
  expect(schedule.getToday()?.when.toString()).toBe('2024-03-06T09:00');
});

test('from one occurrence to the next, and back to the first', () => {
  const first = scheduleOf('P7D', '2024-03-05T09:00').getFirst();
  expect(first.getPrevious()).toBeUndefined();
  expect(first.getNext().when.toString()).toBe('2024-03-12T09:00');
  expect(first.getNext().getPrevious()?.when).toEqual(first.when);
});

test.each(['P0D', 'P-1D', 'P1M-1D'])('a reminder every %s is refused', (frequency) => {
  expect(() => scheduleOf(frequency, '2024-03-05T09:00')).toThrow('cannot repeat');
});

test('what a schedule was asked for makes no difference to what it is', () => {
  const asked = scheduleOf('P1D', '2024-03-05T09:00');
  asked.getNext().getNext();
  expect(asked).toEqual(scheduleOf('P1D', '2024-03-05T09:00'));
  expect(JSON.parse(JSON.stringify(asked.getToday()))).toMatchObject({
    schedule: { id: 'schedule' },
  });
});
