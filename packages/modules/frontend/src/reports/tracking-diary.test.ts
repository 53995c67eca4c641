// @vitest-environment happy-dom
import { DayOfWeek, LocalDate, LocalTime, ZonedDateTime } from '@ql/core/dates';
import type {
  TrackingDiary,
  TrackingDiaryEntryType,
  WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import { expect, test } from 'vitest';

import { injection, injectionDiary, note, Sites, Vials } from '../tracking-diaries';
import { registerTrackingDiaryLook, registerTrackingEntryLook } from '../tracking-diaries/registry';
import { trackingDiaryReport } from '.';
import { clock, responsesTo, rowsOf, textsOf, TYPED, user } from './samples';

for (const [type, look] of injectionDiary.entries) {
  registerTrackingEntryLook(type, look);
}
registerTrackingDiaryLook(injectionDiary.type, injectionDiary.look);

const at = (time: string) => ZonedDateTime.parse(`${time}Z[Europe/London]`);

const plan = (time: string): WeeklyTrackingPlan => ({
  id: time,
  effectiveFrom: at(time).toLocalDate(),
  whenCreated: ZonedDateTime.parse(`${time}Z`),
  plannedDays: [DayOfWeek.MONDAY, DayOfWeek.FRIDAY],
  plannedTime: LocalTime.of(21, 5),
  notes: TYPED,
  notificationSchedules: [],
});

const diaryWith = (...plans: readonly string[]): TrackingDiary => ({
  id: 'diary',
  type: injectionDiary.type,
  whenStarted: LocalDate.parse('2024-01-03'),
  whenCreated: at('2024-01-03T10:00'),
  plans: plans.map(plan),
});

function reportOf(diary: TrackingDiary) {
  const entry = (type: TrackingDiaryEntryType, when: string, answers: object) => {
    const { identity } = user;
    const responses = responsesTo(type.questions, { ...answers });
    const revision = { id: when, when: at(when).toLocalDateTime(), responses };
    const created = { whenCreated: at(when), createdBy: identity };
    return {
      id: when,
      trackingDiary: diary,
      type,
      ...created,
      revisions: [{ ...revision, ...created }],
    } as const;
  };
  return trackingDiaryReport(
    {
      diary,
      from: LocalDate.parse('2024-03-01'),
      to: LocalDate.parse('2024-04-30'),
      entries: [
        entry(injection, '2024-03-01T21:05', {
          Volume: 0.5,
          Vial: Vials.Blue,
          InjectionSite: Sites.RightButtock,
          AdministeredByName: TYPED,
        }),
        entry(note, '2024-03-08T09:05', { Notes: TYPED }),
      ],
    },
    clock,
    user,
  );
}

test.each([
  [
    'the plan in force and a change among the entries',
    ['2024-03-04T10:00', '2024-01-03T10:00'],
    ['Plan start', 'Injection - right buttock', 'Plan change', 'Note'],
  ],
  ['no change', ['2024-01-03T10:00'], ['Plan start', 'Injection - right buttock', 'Note']],
  [
    'a plan that begins on the first day, after an entry',
    ['2024-03-01T22:00'],
    ['Injection - right buttock', 'Plan start', 'Note'],
  ],
  [
    'a plan that begins later',
    ['2024-05-01T10:00'],
    ['Injection - right buttock', 'Note', 'Plan start'],
  ],
  ['no plan', [], ['Injection - right buttock', 'Note']],
])('months with %s', (_, plans, names) => {
  expect(textsOf(reportOf(diaryWith(...plans)), '.small-text')).toEqual(names);
});

test('rows have what was answered and planned', () => {
  const page = reportOf(diaryWith('2024-01-03T10:00'));
  expect(textsOf(page, 'li')).toEqual([`Patient: ${TYPED}`, 'Entries from: 1 March to 30 April']);
  expect(textsOf(page, '.day-header')[0]).toBe('Wednesday, 3 January 2024');
  expect(rowsOf(page, '.generic-tracking-diary-table-entries-container')).toEqual([
    ['Injection daysMonday and Friday', 'Planned time9:05 pm', `Notes${TYPED}`],
    ['Volume0.5mL', 'VialBlue - 20mg/0.5mL', `Administered by${TYPED}`],
    [TYPED],
  ]);
});

test("a plan that the clinic sends stands at the time of the patient's clock", () => {
  const page = reportOf(diaryWith('2024-04-01T23:30'));
  expect(textsOf(page, '.day-header').at(-1)).toBe('Tuesday, 2 April 2024');
  expect(textsOf(page, '.entryTypeAndTime b').at(-1)).toBe('12:30 am');
});
