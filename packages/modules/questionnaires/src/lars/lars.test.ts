import { ZonedDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { larsAssessmentType, larsAssessmentTypeSerialisationConfig } from '.';

const whenCompleted = ZonedDateTime.parse('2024-03-01T09:30:00Z');

const questions = [
  'FlatusControl',
  'LeakageOfLiquidStool',
  'OpenBowelsFrequency',
  'ReopenBowelsWithinOneHour',
  'UrgeToOpenBowels',
];

/** Each digit is the position of the answer that one question gets; a dot gives it none. */
function answered(positions: string) {
  let assessment = new larsAssessmentType.assessment();
  for (const [index, identifier] of questions.entries()) {
    const question = assessment.getQuestion(identifier);
    const position = positions.charAt(index);
    if (position === '.' || question.kind !== 'multipleChoice') continue;
    const answer = question.choices[Number(position)]?.value;
    assessment = assessment.withResponse(question.respond(answer));
  }
  return assessment;
}

test.each([
  ['00200', 0, 'No LARS'],
  ['00002', 20, 'No LARS'],
  ['00302', 21, 'Minor LARS'],
  ['00012', 29, 'Minor LARS'],
  ['00312', 30, 'Major LARS'],
  ['22322', 42, 'Major LARS'],
])('the answers %s score %s: %s', (positions, value, band) => {
  const { score } = answered(positions).complete(whenCompleted);
  expect([score?.value, score?.category?.readableName]).toEqual([value, band]);
});

test('what is missing is named, and the rest cannot be completed', () => {
  const assessment = answered('0.20.');
  const errors = assessment.questionResponsesValidator.getErrors(assessment.responses);
  expect([...errors]).toEqual([
    ['LeakageOfLiquidStool', 'Question 2 was not answered'],
    ['UrgeToOpenBowels', 'Question 5 was not answered'],
  ]);
  expect(() => assessment.complete(whenCompleted)).toThrow(
    'Assessment cannot be completed, response set is not valid',
  );
});

test('the platform gets each answer under its key', () => {
  const { scoreName, questionIdToApiKey, questionResponseToApiValue } =
    larsAssessmentTypeSerialisationConfig.apiSerialisationConfig;
  const sent = [...answered('01210').responses].map(([identifier, response]) => [
    questionIdToApiKey.get(identifier),
    questionResponseToApiValue.get(identifier)?.(response),
  ]);
  expect(scoreName).toBe('LARS-SCORE');
  expect(sent).toEqual([
    ['HAVE_OCCASIONS_WHERE_CANNOT_CONTROL_FLATUS', 'NEVER'],
    ['HAVE_ACCIDENTAL_LEAKAGE_OF_LIQUID_STOOL', 'LESS_THAN_ONCE_PER_WEEK'],
    ['OPEN_BOWELS_FREQUENCY', 'ONE_TO_THREE_TIMES_PER_DAY'],
    ['OPEN_BOWELS_AGAIN_WITHIN_ONE_HOUR_OF_LAST_OPENING', 'LESS_THAN_ONCE_PER_WEEK'],
    ['HAVE_TO_RUSH_TO_TOILET_DUE_TO_URGE', 'NEVER'],
  ]);
});
