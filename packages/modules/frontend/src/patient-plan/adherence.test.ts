import { LocalDate, ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { weeklyAdherence } from './adherence';

test('a week of exercises, from the day on which the clinic asked for them', () => {
  const whenCreated = ZonedDateTime.parse('2026-01-07T23:30+02:00');
  const patientTask = { id: 't', displayName: 'Legs', whenCreated, task: { type: 'exercises' } };
  const recordOf = (day: string, done: number) => {
    const exerciseRecords = Array.from({ length: done }, (_, exerciseIndex) => ({
      id: `${day}-${exerciseIndex}`,
      exerciseIndex,
      whenRecorded: whenCreated,
    }));
    return { patientTask, day: LocalDate.parse(day), exerciseRecords };
  };
  const records = [recordOf('2026-01-05', 1), recordOf('2026-01-08', 3), recordOf('2026-01-09', 1)];
  const dayRecords = new Map(records.map((record) => [record.day.toEpochDay(), record]));
  const week = weeklyAdherence(patientTask, 3, dayRecords, LocalDate.parse('2026-01-10'));
  expect(week.map(({ adherence }) => adherence)).toEqual([
    'SOME',
    'N/A',
    'NONE',
    'ALL',
    'SOME',
    'NONE',
    'N/A',
  ]);
});
