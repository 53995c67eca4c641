import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, Instant, ZoneOffset } from '@ql/core/dates';
import type { Question } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { morvaWxlDemographicsAssessmentType } from '.';

const container = new Container();
const now = Instant.parse('2024-03-01T09:30:00Z');
container.bind(COMMON_TYPES.Clock, Clock.fixed(now, ZoneOffset.UTC));
setGlobalContainer(container);

const empty = new morvaWxlDemographicsAssessmentType.assessment();

test.each([
  ['AB1 2CD', undefined],
  ['ab12cd', undefined],
  ['AB1C 2DE', undefined],
  ['AB1  2CD', "'AB1  2CD' is not a valid postcode"],
  ['1AB 2CD', "'1AB 2CD' is not a valid postcode"],
  ['AB1 2C', "'AB1 2C' is not a valid postcode"],
])('the postcode %s gives the message %s', (postcode, message) => {
  const question: Question = empty.getQuestion('Postcode');
  const { responses, questionResponsesValidator } = empty.withResponse(question.respond(postcode));
  expect(questionResponsesValidator.getErrors(responses).get('Postcode')).toBe(message);
});

test('a year of birth that was given while the clock was ahead can still be read', () => {
  const question: Question = empty.getQuestion('YearOfBirth');
  expect(question.respond(2024).value).toBe(2024);
  expect(question.respond(1894).value).toBe(1894);
  expect(() => question.respond(2025)).toThrow('must not exceed maximum');
  expect(() => question.respond(1893)).toThrow('must not be less than');
  expect(question.restore(2025).value).toBe(2025);
});
