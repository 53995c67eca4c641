import {
  clearGlobalContainer,
  COMMON_TYPES,
  Container,
  setGlobalContainer,
} from '@ql/core/container';
import { Clock, Instant, LocalDate, LocalTime, Period, ZoneId } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import { beforeEach, expect, test } from 'vitest';

import { BooleanQuestion, item, NumericQuestion } from '../questions';
import {
  AssessmentScore,
  defineAssessment,
  registerAssessmentType,
  type AssessmentScoreStyle,
} from '.';

const clock = Clock.fixed(Instant.parse('2024-03-05T08:00:00Z'), ZoneId.UTC);
const puffs = new NumericQuestion('Puffs', 'How many puffs?', 0);
const helped = new BooleanQuestion('Helped', 'Did it help?');

const type = defineAssessment({
  key: 'INHALER',
  name: 'Inhaler',
  description: '',
  frequency: Period.ofWeeks(1),
  items: () => [
    item(puffs, 'PUFFS'),
    item(helped, 'HELPED'),
    { identifier: 'Thanks', information: 'Thank you' },
  ],
  score: {
    name: 'INHALER',
    minimum: 0,
    decimalPlacesToRoundScoreTo: 1,
    style: 'ValueOnly',
    calculate: (_, sumOfPoints) => (sumOfPoints > 0 ? sumOfPoints / 2 : undefined),
  },
});

beforeEach(() => {
  const container = new Container();
  container.bind(COMMON_TYPES.Clock, clock);
  setGlobalContainer(container);
  return clearGlobalContainer;
});

test('each answer gives a new questionnaire, in which a new answer replaces the old one', () => {
  const empty = new type.assessment();
  const first = puffs.respond(2);
  const second = puffs.respond(2);
  const answered = empty
    .withResponse(first)
    .withResponse(helped.respond(false))
    .withResponse(second);
  expect(empty.responses.size).toBe(0);
  expect([...answered.responses.keys()]).toEqual(['Puffs', 'Helped']);
  expect(() => answered.withoutResponse(first)).toThrow('response must already be present');
  expect([...answered.withoutResponse(second).responses.keys()]).toEqual(['Helped']);
});

test.each([
  ['Other', 'response must be to a question that is part of this assessment'],
  ['Thanks', 'response must be to a question'],
])('an answer to %s is refused', (identifier, message) => {
  const response = new BooleanQuestion(identifier, '').respond(true);
  expect(() => new type.assessment().withResponse(response)).toThrow(
    new IllegalArgumentError(message),
  );
});

test('only valid answers can be completed, now and under a new id', () => {
  const started = new type.assessment().withResponse(puffs.respond(3));
  expect(() => started.complete()).toThrow('Assessment cannot be completed');
  const answered = started.withResponse(helped.respond(true));
  const completed = answered.complete();
  expect(completed.whenCompleted.toInstant()).toEqual(clock.instant());
  expect(completed.id).not.toBe(answered.complete().id);
  expect(completed.score?.value).toBe(1.5);
  expect(answered.withResponse(puffs.respond(0)).complete().score).toBeUndefined();
});

test('a schedule reminds once its notifications are on', () => {
  registerAssessmentType(type);
  const schedule =
    type.schedule && new type.schedule(LocalDate.parse('2024-03-01'), LocalTime.NOON);
  expect(schedule?.firstOccurrence.date.toString()).toBe('2024-03-01T12:00');
  expect(() => schedule?.today()).toThrow('NotificationSchedule missing from AssessmentSchedule');
  schedule?.enableNotifications(clock);
  expect(schedule?.notificationSchedule?.template.actionURL).toBe('assessments/INHALER/start');
  expect(schedule?.today()).toBeUndefined();
  expect(schedule?.next().date.toString()).toBe('2024-03-08T12:00');
});

test.each<
  [number, AssessmentScoreStyle, places: number, shortest: boolean, icon: string, text: string]
>([
  [12, 'ValueOnly', 0, false, '12', '12'],
  [12, 'ValueOutOfMaximum', 0, false, '12', '12 out of 75'],
  [30, 'Percentage', 0, false, '40%', '40%'],
  [2.5, 'ValueOnly', 2, false, '2.50', '2.50'],
  [2.5, 'ValueOnly', 2, true, '2.5', '2.5'],
  [1.005, 'ValueOnly', 2, false, '1.01', '1.01'],
])('a score of %s as %s with %s places', (value, style, places, shortest, icon, text) => {
  const score = new AssessmentScore(
    value,
    {
      style,
      decimalPlacesToRoundScoreTo: places,
      displayValueWithMinimalNumberOfSignificantDigits: shortest,
    },
    0,
    75,
  );
  expect([score.value, score.formattedValue, String(score)]).toEqual([value, icon, text]);
});
