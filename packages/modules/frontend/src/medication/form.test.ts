import { Clock, LocalTime, ZonedDateTime, ZoneId } from '@ql/core/dates';
import { summariseSchedule } from '@ql/domain/medication';
import { expect, test } from 'vitest';

import {
  adhocLabel,
  createSchedule,
  initialForm,
  problemOf,
  startLabelWithTime,
  withTime,
  type MedicationForm,
  type MedicationToRecord,
} from './form';

const at = (time: string) => ZonedDateTime.parse(`${time}Z[Europe/London]`);
const now = at('2024-03-05T09:41:20');
const clock = Clock.fixed(now.toInstant(), ZoneId.of('Europe/London'));

const medication = (purpose: MedicationToRecord['purpose']): MedicationToRecord => ({
  purpose,
  name: 'Panadol',
  product: {
    id: 'p',
    identity: { sourceId: 'dmd', sourceVersion: '1', identifier: '1' },
    name: 'Paracetamol',
    form: { id: 't', name: 'Tablet' },
    routes: [],
    dosages: [],
  },
});

const empty: MedicationForm = { start: now, times: [], weeks: '', quantity: 1 };
const daily = { frequency: 'DAILY', times: [LocalTime.NOON] } as const;
const weekly = { frequency: 'WEEKLY' } as const;
const everyWeeks = { frequency: 'NUMBER_OF_WEEKS' } as const;
const adhoc = { frequency: 'ADHOC' } as const;

test.each<[MedicationToRecord['purpose'], Partial<MedicationForm>, string | undefined]>([
  ['add', {}, 'Invalid Scheduled Medication'],
  ['add', daily, undefined],
  ['add', { ...daily, quantity: 0 }, 'Invalid Scheduled Medication'],
  ['add', { ...daily, times: [] }, 'Invalid Scheduled Medication'],
  ['add', { ...everyWeeks, weeks: '53' }, 'Invalid Scheduled Medication'],
  ['add', { ...everyWeeks, weeks: '52' }, undefined],
  ['add', { ...everyWeeks, weeks: '۵۲' }, undefined],
  ['add', { ...weekly, start: now.minusDays(1) }, undefined],
  ['amend', { ...weekly, start: now.minusMinutes(1) }, 'Invalid Schedule Time'],
  ['amend', { ...daily, start: now.minusYears(1) }, undefined],
  ['record', { ...adhoc, quantity: 0 }, 'Invalid Medication'],
  ['record', { ...adhoc, start: at('2024-02-05T00:00') }, undefined],
  ['record', { ...adhoc, start: at('2024-02-04T23:59') }, 'Invalid date or time'],
  ['record', { ...adhoc, start: now.plusMinutes(30) }, undefined],
  ['record', { ...adhoc, start: now.plusMinutes(31) }, 'Invalid date or time'],
])('%s %o: %s', (purpose, chosen, title) => {
  const problem = problemOf(medication(purpose), { ...empty, ...chosen }, clock, []);
  expect(problem?.title).toBe(title);
});

test.each<[Partial<MedicationForm>, string, string]>([
  [daily, 'Daily, 1 taken at 12:00 pm', '2024-03-05T00:00'],
  [weekly, 'Weekly on Tuesday. 1 at 9:41 am', '2024-03-05T09:41'],
  [{ ...everyWeeks, weeks: '3' }, 'Every 3 weeks on Tuesday. 1 at 9:41 am', '2024-03-05T09:41'],
])('a schedule opens in the form as it was made: %o', (chosen, summary, start) => {
  const form = { ...empty, ...chosen };
  const schedule = createSchedule(medication('add'), form, now);
  expect(summariseSchedule(schedule)).toBe(summary);
  expect(schedule.startDate.toLocalDateTime().toString()).toBe(start);
  const amended = { ...medication('amend'), schedule };
  expect(initialForm(amended, clock)).toEqual({ ...form, start: schedule.startDate });
  expect(problemOf(amended, form, clock, [])?.title).toBe('Schedule has ended');
});

test('what the form says of its times', () => {
  expect(adhocLabel(medication('record'), { ...empty, quantity: 1.5 }, clock)).toBe(
    'taken 1.5 tablets today at 9:41 am',
  );
  expect(startLabelWithTime(at('2024-03-06T08:05'), clock)).toBe('starting tomorrow at 8:05 am');
  expect(startLabelWithTime(at('2025-03-05T08:05'), clock)).toBe(
    'starting 05 March 2025 at 8:05 am',
  );
  const times = withTime(withTime([LocalTime.of(20)], LocalTime.of(8)), LocalTime.of(8));
  expect(times.map(String)).toEqual(['08:00', '20:00']);
});
