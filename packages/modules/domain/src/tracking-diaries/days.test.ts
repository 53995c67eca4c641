import { DayOfWeek, LocalDate, LocalDateTime, LocalTime, ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { weekdayReminders } from '../notifications';
import { sharedEntryType } from './entry-type';
import { monthsOf, onDay } from './days';
import { takingOver } from './merges';
import type { TrackingDiary, WeeklyTrackingPlan } from './tracking-diary';

const { MONDAY, WEDNESDAY, THURSDAY } = DayOfWeek;
const date = (text: string) => LocalDate.parse(text);

const planFrom = (effectiveFrom: string, ...plannedDays: DayOfWeek[]): WeeklyTrackingPlan => ({
  id: effectiveFrom,
  effectiveFrom: date(effectiveFrom),
  whenCreated: ZonedDateTime.parse(`${effectiveFrom}T10:00Z`),
  plannedDays,
  plannedTime: LocalTime.of(9),
  notificationSchedules: [],
});

// Wednesday, 15 May 2024.
test.each([
  ['the next of each day', [MONDAY, THURSDAY], '2024-05-15', ['2024-05-20 P7D', '2024-05-16 P7D']],
  ['the day itself', [WEDNESDAY], '2024-05-15', ['2024-05-15 P7D']],
  ['a plan that began before', [MONDAY], '2024-05-01', ['2024-05-06 P7D']],
  ['a plan that begins later', [MONDAY], '2024-05-21', ['2024-05-27 P7D']],
  ['all days, from today on', DayOfWeek.values(), '2024-05-21', ['2024-05-15 P1D']],
])('reminders: %s', (_, days, from, expected) => {
  const reminders = weekdayReminders(days, date(from), date('2024-05-15'));
  expect(reminders.map(({ start, frequency }) => [start, frequency].join(' '))).toEqual(expected);
});

test.each([
  ['2024-05-14', '2024-05-15'],
  ['2024-05-16', '2024-05-16'],
  ['2024-05-17', '2024-05-15'],
])('where the current plan is from %s, one of the 15th is from %s', (current, expected) => {
  const plan = takingOver(planFrom('2024-05-15', MONDAY), planFrom(current, THURSDAY));
  expect(plan.effectiveFrom.toString()).toBe(expected);
});

const note = sharedEntryType({ key: 'NOTE', whenText: 'When?', rows: [], errors: [] });

const diary: TrackingDiary = {
  id: 'diary',
  type: { key: 'DIARY', name: 'Diary', entryTypes: [note], mustHavePlan: true },
  whenStarted: date('2024-05-01'),
  whenCreated: ZonedDateTime.parse('2024-05-01T10:00Z'),
  plans: [planFrom('2024-05-16', THURSDAY), planFrom('2024-05-01', WEDNESDAY)],
};

const entryAt = (time: string) => {
  const [identifier, question] = note.createWhenQuestion();
  const responses = new Map([[identifier, question.restore(LocalDateTime.parse(time))]]);
  const whenCreated = ZonedDateTime.parse('2024-05-15T10:00Z');
  return note.create(responses, whenCreated, { personId: 'ann', name: 'Ann' }, diary);
};

test('a day has the plans that begin, its entries, and what the current plan says of the future', () => {
  const entries = ['2024-05-15T23:59', '2024-05-16T00:00', '2024-05-16T23:59', '2024-05-17T00:00'];
  const on = (day: string) => {
    const {
      plans,
      entries: found,
      isPlanned,
    } = onDay(diary, entries.map(entryAt), date(day), date('2024-05-16'));
    return [plans.length, found.map(({ revisions }) => revisions[0].when.toString()), isPlanned];
  };
  expect(on('2024-05-01')).toEqual([1, [], false]);
  expect(on('2024-05-16')).toEqual([1, entries.slice(1, 3), true]);
  expect(on('2024-05-22')).toEqual([0, [], false]);
  expect(on('2024-05-23')).toEqual([0, [], true]);
});

test('mistyped years add a month each, and not the centuries up to them', () => {
  const entries = ['0205-05-14T08:00', '2024-08-01T08:00', '2205-01-31T08:00'].map(entryAt);
  expect(monthsOf(diary, entries, date('2024-04-30')).map(String)).toEqual([
    '0205-05-01',
    '2024-04-01',
    '2024-05-01',
    '2024-06-01',
    '2024-07-01',
    '2024-08-01',
    '2205-01-01',
  ]);
});
