// @vitest-environment happy-dom
import { throwIfUndefined } from '@ql/core/errors';
import type { Diary } from '@ql/domain/diaries';
import { getQuestionFromQuestions } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import {
  activityEnergyDiary,
  activityEnergyEntry,
  bowelDiary,
  bowelMovementEntry,
  diabetesDiary,
  EnergyUseEnum,
  fatigueActivityDiary,
  fatigueHourlyDiary,
  foodDrinkEntry,
  type DefinedDiary,
} from '../diaries';
import { registerEntryLook } from '../diaries/registry';
import { activityLevelEntry } from '../diaries/types/activity-level-entry';
import { BristolStoolScaleEnum } from '../stool-scale';
import { activityEnergyReport, bowelReport, fatigueHourlyReport, genericReport } from '.';
import { carer, clock, diary, entry, rowsOf, textsOf, TYPED, user } from './samples';

for (const [type, look] of [...diabetesDiary.entries, ...fatigueActivityDiary.entries]) {
  registerEntryLook(type, look);
}
const entryTypeOf = ({ type }: DefinedDiary) => throwIfUndefined(type.entryTypes[0]);
const glucose = entryTypeOf(diabetesDiary);
const fatigue = entryTypeOf(fatigueActivityDiary);

const { Sleep, Rest, High } = EnergyUseEnum;

test('every day is there in its order, with its entries as they were added', () => {
  const page = genericReport(
    diary(diabetesDiary, '2024-03-07', [
      entry(glucose, '2024-03-16T09:05', { BloodGlucose: 5.5, Notes: TYPED }),
      entry(glucose, '2024-03-16T07:30', { Carbohydrates: 40, Hypo: true }),
    ]),
    clock,
    user,
  );
  expect(textsOf(page, '.day-header')).toHaveLength(12);
  expect(textsOf(page, '.day-header')[9]).toBe('Day 10Saturday, 16 March 2024');
  expect(textsOf(page, 'thead')[8]).toBe('No Entries');
  expect(rowsOf(page)).toEqual([
    ['9:05 am', '5.5 mmol/L', '-', '-', '-', '-', '-', TYPED],
    ['7:30 am', '-', '40 g', '-', '-', 'yes', '-', '-'],
  ]);
});

test('the widest table leaves a note room for words such as "uncomfortable"', () => {
  const entries = [entry(glucose, '2024-03-18T09:05', { Notes: 'Uncomfortable' })];
  const page = genericReport(diary(diabetesDiary, '2024-03-18', entries), clock, user);
  const headings = new DOMParser().parseFromString(page, 'text/html').querySelectorAll('th');
  const widths = Array.from(headings, ({ colSpan }) => colSpan).slice(1);
  const all = widths.reduce((sum, width) => sum + width, 0);
  // Of 500 points beside the time.
  expect(((widths.at(-1) ?? 0) / all) * 500).toBeGreaterThan(105);
});

test('choices are listed, and a scale has its words', () => {
  const activities = getQuestionFromQuestions(fatigue.questions, 'Activities');
  const chosen = activities.kind === 'manyChoices' ? activities.choices.slice(4, 6) : [];
  const answers = { Fatigue: 7, Activities: chosen.map(({ value }) => value) };
  const entries = [entry(fatigue, '2024-03-18T09:05', answers)];
  const page = genericReport(diary(fatigueActivityDiary, '2024-03-18', entries), clock, user);
  expect(rowsOf(page)[0]?.[1]).toBe('7 - Moderately');
  expect(textsOf(page, 'td li')).toEqual(chosen.map(({ label }) => label));
});

test('the header names the patient to the clinic, whoever prints', () => {
  const open = diary(diabetesDiary, '2024-03-18', []);
  const finished = { ...open, whenFinished: open.whenCreated.minusMinutes(1) };
  const factsOf = (one: Diary, who = user) => textsOf(genericReport(one, clock, who), 'li');
  expect(factsOf(finished)).toEqual([
    `Patient: ${TYPED}`,
    'Date of birth: 2 May 1961',
    'Started: Monday, 18 March 2024',
    'Finished: Monday, 18 March 2024',
  ]);
  expect(factsOf(open, carer)).toEqual([
    `Patient: ${TYPED}`,
    'Started: Monday, 18 March 2024',
    'Finished: In progress',
  ]);
  expect(genericReport(open, clock, user)).toContain(
    "content: 'PDF created Monday, 18 March 2024 2:05 pm'",
  );
});

const movement = (when: string, leakage: string, more = {}) =>
  entry(bowelMovementEntry, when, {
    BowelMovementStoolScale: BristolStoolScaleEnum.SoftBlobs,
    BowelMovementUrge: true,
    BowelMovementLeakage: leakage,
    BowelMovementEmpty: false,
    ...more,
  });

test.each([
  ['No', undefined, ['N/A', 'N/A', 'N/A']],
  ['Minor', undefined, ['No', 'No', 'No']],
  ['Severe', ['DidntMakeToiletOnTime'], ['Yes', 'No', 'No']],
])('leakage "%s" with details %j', (leakage, details, [notOnTime, after, smearing]) => {
  const more = details && { BowelMovementLeakageDetail: details };
  const entries = [movement('2024-03-18T08:00', leakage, more)];
  const page = bowelReport(diary(bowelDiary, '2024-03-18', entries), clock, user);
  expect(rowsOf(page, '.movement-details-table tr')).toEqual([
    ['Urgency:', 'Yes', 'Leakage:', leakage],
    ['Not on time:', notOnTime, 'Leaked after:', after],
    ['Smearing:', smearing, 'Fully emptied:', 'No'],
  ]);
});

test('the bowel diary has the days with entries alone, in the order of time', () => {
  const entries = [
    movement('2024-03-18T09:05', 'No', { BowelMovementNotes: TYPED }),
    entry(foodDrinkEntry, '2024-03-18T07:30', { Details: TYPED }),
    movement('2024-03-16T23:00', 'No'),
    movement('2024-03-19T01:00', 'No'),
  ];
  const page = bowelReport(diary(bowelDiary, '2024-03-16', entries), clock, user);
  expect(textsOf(page, '.day-header-title')).toEqual(['Day 1', 'Day 3']);
  expect(textsOf(page, '.large-text.no-wrap')).toEqual(['11:00 pm', '7:30 am', '9:05 am']);
  expect(textsOf(page, '.typed-text')).toEqual([TYPED, TYPED]);
  expect(textsOf(page, '.soft-blobs + .stool-scale-type')).toHaveLength(2);
  expect(textsOf(page, '.has-notes [rowspan="2"]')).toHaveLength(2);
});

test('an hour of the energy report has one row, or four when its quarters differ', () => {
  const quarters = [
    ['00:00', { Energy: Sleep }],
    ['00:15', { Energy: Sleep }],
    ['00:30', { Energy: Sleep }],
    ['00:45', { Energy: Sleep }],
    ['09:00', { Energy: Rest, Activity: TYPED }],
    ['09:30', { Energy: High }],
  ] as const;
  const entries = quarters.map(([time, answers]) =>
    entry(activityEnergyEntry, `2024-03-17T${time}`, answers),
  );
  const page = activityEnergyReport(diary(activityEnergyDiary, '2024-03-17', entries), clock, user);
  // The current week is charted to its end, which is still to come.
  expect(textsOf(page, '.chart-title h2')).toEqual(['Day 1', 'Day 2 to 8', 'Day 1', 'Day 2']);
  expect(textsOf(page, '.week-table-cell.bg-colour-sleep')).toHaveLength(4);
  expect(textsOf(page, '.week-table-cell.bg-colour-grey')).toHaveLength(6 * 96 + 39);
  const rows = rowsOf(page, '.day-table tbody tr');
  expect(rows[0]).toEqual(['12 am', '', '', '', '', 'Sleep']);
  expect(rows.slice(8, 14).map(([time, , , , , activity]) => [time, activity])).toEqual([
    ['8 am', ''],
    ['9 am', TYPED],
    ['9:15', ''],
    ['9:30', ''],
    ['9:45', ''],
    ['10 am', ''],
  ]);
  expect(textsOf(page, '.day-table-cell.bg-colour-high')).toHaveLength(1);
});

test('the fatigue report has the later level of each hour, and refuses other times', () => {
  const level = (when: string, answer: string) =>
    entry(activityLevelEntry, when, { ActivityLevel: answer });
  const report = (...entries: Diary['entries']) =>
    fatigueHourlyReport(diary(fatigueHourlyDiary, '2024-03-17', entries), clock, user);
  const page = report(level('2024-03-18T13:00', 'Busy'), level('2024-03-18T13:00', 'Asleep'));
  const [first, second] = rowsOf(page);
  expect(first).toEqual(['Sun, 17 March 2024', ...Array<string>(24).fill('-')]);
  expect(second?.[14]).toBe('S');
  expect(textsOf(page, 'td.fatigueAsleep')).toEqual(['S']);
  expect(() => report(level('2024-03-18T10:30', 'Busy'))).toThrow(
    'Received an hourly entry that was not recorded against an hour. received: 2024-03-18T10:30',
  );
});
