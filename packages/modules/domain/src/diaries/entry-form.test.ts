import { LocalDateTime } from '@ql/core/dates';
import { expect, test } from 'vitest';

import {
  Choice,
  followUpErrors,
  item,
  ManyChoicesMultipleChoiceQuestion,
  MultipleChoiceQuestion,
  PlainTextQuestion,
  type QuestionResponse,
} from '../questions';
import { entryForm, WHEN, whenQuestion } from '.';

const leakage = new MultipleChoiceQuestion('Leakage', '', [
  new Choice('No', 'No'),
  new Choice('Severe', 'Severe'),
]);
const details = new ManyChoicesMultipleChoiceQuestion('Details', '', [
  new Choice('Smearing', 'Smearing'),
  new Choice('Not on time', 'Late'),
]);
const notes = new PlainTextQuestion('Notes', '', 1000);

const form = entryForm({
  key: 'BOWEL-MOVEMENT',
  rows: [item(leakage), item(details), item(notes)],
  errors: [
    [WHEN, 'Please specify when it happened'],
    ['Leakage', 'Please answer the Leakage question'],
  ],
  rule: (responses) =>
    followUpErrors(responses, responses.get('Leakage')?.value !== 'No', [
      { identifier: 'Details', unwanted: 'Please only select details if there was leakage' },
    ]),
});

const [, question] = whenQuestion();
const when = question.respond(LocalDateTime.parse('2024-03-05T10:15'));
const answers = (...responses: QuestionResponse[]) =>
  new Map(responses.map((response) => [response.question.identifier, response]));

test.each<[QuestionResponse[], messages: string[]]>([
  [[], ['Please specify when it happened', 'Please answer the Leakage question']],
  [[leakage.respond('Severe')], ['Please specify when it happened']],
  [[when, details.respond(['Late'])], ['Please answer the Leakage question']],
  [
    [when, leakage.respond('No'), details.respond(['Late'])],
    ['Please only select details if there was leakage'],
  ],
])('what is wrong is told in order, and is no entry (%#)', (responses, messages) => {
  const given = answers(...responses);
  expect([...form.questionResponsesValidator.getErrors(given).values()]).toEqual(messages);
  expect(() => form.read(given)).toThrow('Cannot create entry, response set is not valid');
});

test('the time is taken out of the answers, which stay as they were', () => {
  const none = details.respond([]);
  const given = answers(leakage.respond('No'), when, none);
  expect(form.read(given)).toEqual({
    when: when.value,
    responses: answers(leakage.respond('No'), none),
  });
  expect(given.get(WHEN)).toBe(when);
});
