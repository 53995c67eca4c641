import {
  Clock,
  Duration,
  Instant,
  LocalDate,
  LocalDateTime,
  LocalTime,
  ZoneId,
} from '@ql/core/dates';
import { expect, test } from 'vitest';

import { MassUnit } from '../measurements';
import {
  answeredForm,
  BooleanQuestion,
  Choice,
  countDecimalPlaces,
  DateQuestion,
  DateTimeQuestion,
  DurationQuestion,
  getQuestionFromQuestions,
  item,
  ManyChoicesMultipleChoiceQuestion,
  MeasurementOnDateQuestion,
  MultipleChoiceQuestion,
  NumericQuestion,
  PlainTextQuestion,
  PointOnScaleQuestion,
  QuantityQuestion,
  TimeQuestion,
  type Question,
} from '.';

const now = LocalDateTime.parse('2024-03-01T09:30');
const clock = () => Clock.fixed(Instant.parse('2024-03-01T09:30:00Z'), ZoneId.UTC);
const day = LocalDate.parse('2024-03-01');
const earliest = LocalDateTime.parse('2024-01-01T00:00');
const oneOrTwo = [new Choice('One', 1), new Choice('Two', 2)];
const minutes = (count: number) => Duration.ofMinutes(count);

const single = new MultipleChoiceQuestion('Q', '', oneOrTwo);
const many = new ManyChoicesMultipleChoiceQuestion('Q', '', oneOrTwo);
const scale = new PointOnScaleQuestion('Q', '', 0, 10, 0.5);
const measurement = new MeasurementOnDateQuestion('Q', '', '', 0, 300);
const date = new DateQuestion('Q', '', LocalDate.parse('1900-01-01'), day);
const dateTime = new DateTimeQuestion('Q', '', clock, { earliest, latest: [Duration.ZERO] });
const numeric = new NumericQuestion('Q', '', 1, 0, 28);
const duration = new DurationQuestion('Q', '', undefined, undefined, minutes(1), minutes(60));
const weight = new QuantityQuestion(
  'WEIGHT',
  '',
  [{ unit: MassUnit.GRAM, minimum: 6000, maximum: 9000 }],
  2,
);
const grams = (value: number) => ({ value, unit: MassUnit.GRAM });

test.each<[Question, accepted: unknown[]]>([
  [single, [1]],
  [many, [[], [2, 1, 2]]],
  [scale, [0, 2.5, 10]],
  [new PointOnScaleQuestion('Q', '', -1, 1, 0.1), [-0.7, 0.3, 1]],
  [measurement, [{ whenMeasured: day }, { whenMeasured: day, measurement: 0 }]],
  [date, [LocalDate.parse('1900-01-01'), day]],
  [new TimeQuestion('Q', ''), [LocalTime.NOON]],
  [dateTime, [earliest, now]],
  [numeric, [0, 2.5, 28]],
  [new BooleanQuestion('Q', ''), [false]],
  [duration, [minutes(1), minutes(60)]],
  [new PlainTextQuestion('Q', '', 10), ['longer than ten characters']],
  [weight, [grams(6000), grams(9000)]],
])('$0.kind takes its answers unchanged', (question, accepted) => {
  for (const value of accepted) {
    expect(question.respond(value)).toEqual({ question, value });
    expect(question.restore(value).value).toBe(value);
  }
});

test.each<[Question, refused: unknown, message: string]>([
  [
    single,
    '2',
    '"2" is not an option for this multiple choice question - potential options: [1,2]',
  ],
  [
    many,
    [1, 3],
    '"3" is not an option for this many choices multiple choice question - potential options: [1,2]',
  ],
  [scale, 2.4, 'response must be an option for this question'],
  [
    measurement,
    { whenMeasured: day, measurement: 300.5 },
    'response (300.5) must be within minimum (0) and maximum (300)',
  ],
  [measurement, { whenMeasured: day, measurement: Infinity }, 'is not of the kind'],
  [numeric, -1, 'response (-1) must not be less than (0)'],
  [numeric, 29, 'response (29) must not exceed maximum (28)'],
  [numeric, 2.55, 'response (2.55) must not have more than (1) decimal places'],
  [new NumericQuestion('Q', '', 0), Infinity, 'is not of the kind'],
  [new NumericQuestion('Q', '', 0), '7', 'is not of the kind'],
  [duration, Duration.ZERO, 'response (PT0S) must not be less than (PT1M)'],
  [duration, minutes(61), 'response (PT1H1M) must not be more than (PT1H)'],
  [
    weight,
    { value: 6, unit: MassUnit.KILOGRAM },
    'Response of unit kg is not an acceptable unit for question with id: WEIGHT',
  ],
  [weight, grams(5999.99), 'response (5999.99) must not be less than (6000)'],
  [weight, grams(NaN), 'is not of the kind'],
  [date, '2024-03-01', 'is not of the kind'],
])('$0.kind refuses $1, also when stored', (question, value, message) => {
  expect(() => question.respond(value)).toThrow(message);
  expect(() => question.restore(value)).toThrow(message);
});

test.each<[Question, LocalDate | LocalDateTime, message: string]>([
  [
    date,
    LocalDate.parse('1899-12-31'),
    'date (1899-12-31) must equal or be greater than earliest date (1900-01-01)',
  ],
  [date, day.plusDays(1), 'date (2024-03-02) must equal or be less than latest date (2024-03-01)'],
  [
    dateTime,
    earliest.minusMinutes(1),
    'Response date/time (2023-12-31T23:59) must not be before the earliest date/time (2024-01-01T00:00)',
  ],
  [
    dateTime,
    now.plusMinutes(1),
    'Response date/time (2024-03-01T09:31) must not be after the latest date/time (2024-03-01T09:30)',
  ],
])(
  '$0.kind refuses $1, but a stored one stays readable when the clock moved',
  (question, value, message) => {
    expect(() => question.respond(value)).toThrow(message);
    expect(question.restore(value).value).toBe(value);
  },
);

test.each<[string, make: () => unknown, message: string]>([
  [
    'one choice',
    () => new MultipleChoiceQuestion('Q', '', oneOrTwo.slice(1)),
    '1 must be greater than 1',
  ],
  ['a scale of one step', () => new PointOnScaleQuestion('Q', '', 0, 1), '1 must be less than 1'],
  ['steps that miss the end', () => new PointOnScaleQuestion('Q', '', 0, 10, 3), '1 must be 0'],
  [
    'a minimum that is the maximum',
    () => new NumericQuestion('Q', '', 0, 0, 0),
    '0 must be greater than 0',
  ],
  [
    'one possible date',
    () => new DateQuestion('Q', '', day, day),
    'latest date (2024-03-01) must be greater than earliest date (2024-03-01)',
  ],
  [
    'no possible time',
    () => new DateTimeQuestion('Q', '', clock, { earliest: now, latest: [minutes(-1)] }),
    'Applying the latest date/time deltas',
  ],
  [
    'one possible duration',
    () => new DurationQuestion('Q', '', '', '', minutes(5), minutes(5)),
    'value(PT5M) must be greater than PT5M',
  ],
  [
    'one possible weight',
    () => new QuantityQuestion('Q', '', [{ unit: MassUnit.GRAM, minimum: 1, maximum: 1 }], 0),
    'Unit (GRAM) maximum value (1) must be greater than the minimum value (1).',
  ],
])('a question with %s cannot be made', (_, make, message) => {
  expect(make).toThrow(message);
});

test.each([
  [7, 0],
  [2.25, 2],
  [0.1 + 0.2, 17],
  [0.00000015, 8],
])('%s has %s decimal places', (value, places) => {
  expect(countDecimalPlaces(value)).toBe(places);
});

test('a question is found in its set, a text between questions is none', () => {
  const { questions } = answeredForm([
    { identifier: 'Welcome', information: 'Hello' },
    item(single),
  ]);
  expect(getQuestionFromQuestions(questions, 'Q')).toBe(single);
  expect(() => getQuestionFromQuestions(questions, 'Welcome')).toThrow('Welcome is not a question');
  expect(() => getQuestionFromQuestions(questions, 'P')).toThrow(
    'Unable to find question with identifier P',
  );
});
