import { toJson } from '@ql/api/requests';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, LocalDateTime, ZonedDateTime, ZoneId } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { registerEntryType, WHEN, type Diary } from '@ql/domain/diaries';
import { getQuestionFromQuestions, type AnyQuestion } from '@ql/domain/questions';
import { StoredDiaryEntry } from '@ql/persistence/diaries';
import { expect, test } from 'vitest';

import { answerWords } from '../../questions';
import { captionOf } from '../registry';
import {
  activityEnergyDiary,
  bowelDiary,
  diabetesDiary,
  fatigueActivityDiary,
  fatigueHourlyDiary,
  fiveAspectsDiary,
  thoughtDiary,
} from '.';

const now = ZonedDateTime.of(LocalDateTime.parse('2025-03-05T10:15'), ZoneId.UTC);
const container = new Container();
container.bind(COMMON_TYPES.Clock, Clock.fixed(now.toInstant(), ZoneId.UTC));
setGlobalContainer(container);

const diary: Diary = {
  id: 'diary',
  type: bowelDiary.type,
  whenStarts: now.toLocalDate(),
  whenCreated: now,
  whenLastSeen: now,
  entries: [],
};

const looks = new Map(
  [
    activityEnergyDiary,
    bowelDiary,
    diabetesDiary,
    fatigueActivityDiary,
    fatigueHourlyDiary,
    fiveAspectsDiary,
    thoughtDiary,
  ].flatMap(({ entries }) => entries),
);
const types = [...looks.keys()];
types.forEach(registerEntryType);

/** By identifier; choices by their labels. */
type Answers = Readonly<Record<string, unknown>>;

function chosen(question: AnyQuestion, answer: unknown): unknown {
  if (question.kind !== 'multipleChoice' && question.kind !== 'manyChoices') return answer;
  const valueOf = (label: unknown) =>
    throwIfUndefined(question.choices.find((choice) => choice.label === label)).value;
  return Array.isArray(answer) ? answer.map(valueOf) : valueOf(answer);
}

function fillIn(key: string, answers: Answers) {
  const type = throwIfUndefined(types.find((one) => one.key === key));
  const given = Object.entries(answers).map(([identifier, answer]) => {
    const question =
      identifier === WHEN
        ? type.createWhenQuestion(diary)[1]
        : getQuestionFromQuestions(type.questions, identifier);
    return [identifier, question.restore(chosen(question, answer))] as const;
  });
  return { type, responses: new Map(given) };
}

const when = { [WHEN]: now.toLocalDateTime() };
const later = (change: string) => ({ [WHEN]: LocalDateTime.parse(`2025-03-05T${change}`) });
const movement = {
  BowelMovementStoolScale: 'Separate hard lumps like nuts (hard to pass)',
  BowelMovementUrge: 'No',
  BowelMovementLeakage: 'No',
  BowelMovementEmpty: 'Yes',
};
const smearing = {
  BowelMovementLeakageDetail: ['The leakage occurred after emptying my bowels'],
};
const unspecified = 'Please specify the date and time';

test.each<[key: string, answers: Answers, messages: readonly string[]]>([
  [
    'BOWEL-MOVEMENT',
    smearing,
    [
      'Please specify when it happened',
      'Please select the Stool Type',
      'Please answer the Urge question',
      'Please answer the Leakage question',
      'Please answer if you have Emptied Fully',
    ],
  ],
  [
    'BOWEL-MOVEMENT',
    { ...when, ...movement, ...smearing },
    ['Please only select leakage details if you experienced any leakage'],
  ],
  ['FOOD-OR-DRINK', {}, ['Please specify when you had it', 'Please enter food and drink details']],
  [
    'MEDICATION-PLAIN-TEXT',
    {},
    ['Please specify when you had it', 'Please enter the medication details'],
  ],
  ['NOTES', {}, ['Please specify the note date and time', 'No notes entered']],
  ['DIABETES-COMBINED-ENTRY', when, ['Please provide at least one answer']],
  [
    'DIABETES-COMBINED-ENTRY',
    { EntryRelationToMeal: 'Correction', BloodGlucose: 7.5 },
    [unspecified, 'If this is a correction you must input your insulin dose'],
  ],
  [
    'FATIGUE-ACTIVITY-ENTRY',
    { Notes: 'Busy' },
    [unspecified, 'Please specify how fatigued (tired) you have felt'],
  ],
  ['ACTIVITY-LEVEL', {}, [unspecified, 'No activity level provided']],
  ['THOUGHT-5-ASPECTS-COMBINED-ENTRY', when, ['Please provide at least one answer']],
  [
    'THOUGHT-7-COLUMN-COMBINED-ENTRY',
    { NewFeelingsOrEmotions: 'Calm' },
    ['Please specify when it happened'],
  ],
])('an entry of %s with %j is refused', (key, answers, messages) => {
  const { type, responses } = fillIn(key, answers);
  expect([...type.questionResponsesValidator.getErrors(responses).values()]).toEqual(messages);
  expect(() => type.create(responses, now.toLocalDateTime())).toThrow('Cannot create entry');
});

test.each<[Answers, isValid: boolean]>([
  [{ ...when, Energy: 'Sleep' }, true],
  [{ ...when, Energy: 'Rest', Activity: 'Reading' }, true],
  [{ ...when, Activity: 'Reading' }, true],
  [when, false],
  [{ ...when, Energy: 'Sleep', Activity: 'Reading' }, false],
  [{ ...later('10:10'), Energy: 'Rest' }, false],
  [{ ...later('10:15:00.000000001'), Energy: 'Rest' }, false],
])('a quarter of an hour with %j', (answers, isValid) => {
  const { type, responses } = fillIn('ACTIVITY-ENERGY-ENTRY', answers);
  expect(type.questionResponsesValidator.isValid(responses)).toBe(isValid);
});

test.each<[key: string, answers: Answers, sent: Answers]>([
  [
    'BOWEL-MOVEMENT',
    { ...movement, BowelMovementLeakage: 'Severe', ...smearing },
    {
      BowelMovementStoolScale: 'HardLumps',
      BowelMovementUrge: false,
      BowelMovementLeakage: 'Severe',
      BowelMovementEmpty: true,
      BowelMovementLeakageDetail: ['LeakageOccurredAfterEmptyingBowels'],
    },
  ],
  ['FOOD-OR-DRINK', { Details: 'Soup' }, { Details: 'Soup' }],
  [
    'DIABETES-COMBINED-ENTRY',
    { InsulinQuickActing: 0, EntryRelationToMeal: 'Correction', Hypo: true },
    { InsulinQuickActing: 0, EntryRelationToMeal: 'Correction', Hypo: true },
  ],
  [
    'FATIGUE-ACTIVITY-ENTRY',
    { Fatigue: 0, Activities: ['Working (paid or volunteer)', 'Eating (meal or snacks)'] },
    { Fatigue: 0, Activities: ['Working', 'Eating'] },
  ],
  ['ACTIVITY-LEVEL', { ActivityLevel: 'Sleeping' }, { ActivityLevel: 'Asleep' }],
  ['ACTIVITY-ENERGY-ENTRY', { Energy: 'High energy use' }, { Energy: 'High' }],
  ['THOUGHT-7-COLUMN-COMBINED-ENTRY', { SituationOrTrigger: 'A' }, { SituationOrTrigger: 'A' }],
])('%s is read as it was stored, and sent in the words of the clinic', (key, answers, sent) => {
  const { type, responses } = fillIn(key, { ...when, ...answers });
  const made = type.create(responses, now.toLocalDateTime());
  const entry = StoredDiaryEntry.restore(StoredDiaryEntry.from(made), undefined);
  expect(entry).toEqual(made);
  const values = [...entry.responses].map(([id, { value }]) => [id, toJson(value)]);
  expect(Object.fromEntries(values)).toEqual(sent);
});

test.each<[key: string, answers: Answers, shown: readonly string[]]>([
  [
    'DIABETES-COMBINED-ENTRY',
    { BloodGlucose: 7.5, Carbohydrates: 45, Hypo: true },
    ['Blood glucose: 7.5 mmol/L', 'Carbs: 45 g', 'Hypo: yes'],
  ],
  [
    'FATIGUE-ACTIVITY-ENTRY',
    { Fatigue: 7, Activities: ['Gardening', 'Housework'] },
    ['Fatigued: 7 - Moderately', 'Activities: Gardening, Housework'],
  ],
  ['FOOD-OR-DRINK', { Details: 'Soup' }, ['Type of food or drink: Soup']],
])('the patient reads an entry of %s', (key, answers, shown) => {
  const { type, responses } = fillIn(key, answers);
  const look = throwIfUndefined(looks.get(type));
  const words = [...responses.values()].map((response) => {
    const { identifier } = response.question;
    const answerLook = look.questionResponseCustomisations?.looks?.get(identifier);
    return `${captionOf(look, response.question)}: ${answerWords(response, answerLook).join(', ')}`;
  });
  expect(words).toEqual(shown);
});

test.each([
  [0, '0 - Not at all'],
  [1, '1 - Mildly'],
  [4, '4 - Mildly'],
  [5, '5 - Moderately'],
  [9, '9 - Severely'],
])('a fatigue of %i is %s', (value, words) => {
  const { type, responses } = fillIn('FATIGUE-ACTIVITY-ENTRY', { Fatigue: value });
  const answerLooks = looks.get(type)?.questionResponseCustomisations?.looks;
  const response = throwIfUndefined(responses.get('Fatigue'));
  expect(answerWords(response, answerLooks?.get('Fatigue'))).toEqual([words]);
});

test('hours to come can be told of their level, and today of its energy', () => {
  const latest = (key: string) =>
    fillIn(key, {}).type.createWhenQuestion(diary)[1].getLatestDateTimeForNow()?.toString();
  expect(latest('ACTIVITY-LEVEL')).toBe('2025-03-06T10:15');
  expect(latest('ACTIVITY-ENERGY-ENTRY')).toBe('2025-03-05T23:59:59.999999999');
  expect(latest('BOWEL-MOVEMENT')).toBe('2025-03-05T10:15');
});
