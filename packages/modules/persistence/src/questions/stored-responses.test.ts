import { Clock, Duration, LocalDate, LocalDateTime, ZoneId, Instant } from '@ql/core/dates';
import { createEnum, EnumValue } from '@ql/core/enumerations';
import {
  BooleanQuestion,
  createChoicesFromTsEnum,
  createEnumValueMapper,
  DateQuestion,
  DateTimeQuestion,
  DurationQuestion,
  ManyChoicesMultipleChoiceQuestion,
  MeasurementOnDateQuestion,
  MultipleChoiceQuestion,
  NumericQuestion,
  PlainTextQuestion,
  type AnyQuestion,
} from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { restoreResponses, storeResponses } from '.';

const Place = createEnum('Place', { ARM: new EnumValue('Arm'), LEG: new EnumValue('Leg') });
const places = createChoicesFromTsEnum(Place);
const mappers = [createEnumValueMapper(Place, 'BodyMapEnum')];
const date = LocalDate.parse('2024-03-05');
const time = LocalDateTime.parse('2024-03-05T10:15');
const clock = Clock.fixed(Instant.parse('2020-01-01T00:00:00Z'), ZoneId.UTC);

// The last answer was given before the clock was set back: it lies in the future.
const answers: [AnyQuestion, unknown, string][] = [
  [new NumericQuestion('a', '', 1), 2.5, '{"type":"number","value":2.5}'],
  [new BooleanQuestion('b', ''), false, '{"type":"boolean","value":false}'],
  [new PlainTextQuestion('c', '', 9), 'Zoë', '{"type":"string","value":"Zoë"}'],
  [
    new MultipleChoiceQuestion('d', '', places),
    Place.LEG,
    '{"type":"Enum","value":{"customType":"BodyMapEnum","value":"LEG"}}',
  ],
  [
    new ManyChoicesMultipleChoiceQuestion('e', '', places),
    [Place.LEG, Place.ARM],
    '{"type":"Enum[]","value":{"customType":"BodyMapEnum","value":"LEG,ARM"}}',
  ],
  [new ManyChoicesMultipleChoiceQuestion('f', '', places), [], '{"type":"number[]","value":[]}'],
  [new DateQuestion('g', ''), date, '{"type":"date","value":"2024-03-05"}'],
  [new DurationQuestion('h', ''), Duration.ofMinutes(90), '{"type":"duration","value":"PT1H30M"}'],
  [
    new MeasurementOnDateQuestion('i', '', ''),
    { measurement: 12.5, whenMeasured: date },
    '{"type":"measurementOnDate","value":{"measurement":12.5,"whenMeasured":"2024-03-05"}}',
  ],
  [
    new DateTimeQuestion('j', '', () => clock, { latest: [Duration.ZERO] }),
    time,
    '{"type":"datetime","value":"2024-03-05T10:15"}',
  ],
];

const questions = new Map(answers.map(([question]) => [question.identifier, question]));
const find = (identifier: string) => questions.get(identifier) ?? new BooleanQuestion('', '');

test('answers of every kind are kept in the form that they always had', () => {
  const responses = new Map(
    answers.map(([question, value]) => [question.identifier, question.restore(value)]),
  );
  const stored = answers.map(
    ([question, , value]) => `{"questionId":"${question.identifier}","value":${value}}`,
  );
  expect(storeResponses(responses, mappers)).toBe(`[${stored.join(',')}]`);
  expect(restoreResponses(`[${stored.join(',')}]`, find, mappers)).toEqual(responses);
});

test.each([
  ['{"type":"Number","value":1}', 'Unhandled response.value.type {"type":"Number","value":1}'],
  [
    '{"type":"Enum","value":{"customType":"Other","value":"ARM"}}',
    'No EnumValueMapper found to restore EnumTypeStoredValue {"customType":"Other","value":"ARM"}',
  ],
])('%s is refused', (value, message) => {
  const stored = `[{"questionId":"d","value":${value}}]`;
  expect(() => restoreResponses(stored, find, mappers)).toThrow(message);
});

test('an answer without a mapper or a form cannot be stored', () => {
  const store = (value: unknown) => () =>
    storeResponses(new Map([['d', { question: find('d'), value }]]));
  expect(store(Place.ARM)).toThrow('No EnumValueMapper found to store EnumTypeStoredValue ARM');
  expect(store({ value: 1 })).toThrow('Unhandled response.value object type');
  expect(store(undefined)).toThrow('Unhandled response.value type undefined');
});
