import {
  answeredForm,
  BooleanQuestion,
  Choice,
  item,
  ManyChoicesMultipleChoiceQuestion,
  MultipleChoiceQuestion,
  NumericQuestion,
  PlainTextQuestion,
  PointOnScaleQuestion,
  type QuestionResponse,
} from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { answersInOrder, answerWords } from './answer-words';
import { PointOnScaleLook } from './response-looks';

const urges = [new Choice('No urge', false), new Choice('Urge', true)];
const foods = ['Bread', 'Rice', 'Tea'].map((label) => new Choice(label, label.toUpperCase()));

const urge = new MultipleChoiceQuestion('Urge', '', urges);
const food = new ManyChoicesMultipleChoiceQuestion('Food', '', foods);
const glucose = new NumericQuestion('Glucose', '', 1, 0, 49, 'mmol/L');
const puffs = new NumericQuestion('Puffs', '', 0);
const fatigue = new PointOnScaleQuestion('Fatigue', '', 0, 10);
const notes = new PlainTextQuestion('Notes', '', 100);
const fatigued = new PointOnScaleLook({
  selectedValueFormatter: (value) => `${value} - Mildly`,
});

test.each<[QuestionResponse, words: string[]]>([
  [urge.respond(false), ['No urge']],
  [food.respond(['TEA', 'BREAD']), ['Tea', 'Bread']],
  [glucose.respond(5.5), ['5.5 mmol/L']],
  [puffs.respond(0), ['0']],
  [fatigue.respond(3), ['3 - Mildly']],
  [new BooleanQuestion('Hypo', '').respond(false), ['no']],
])('an answer in words (%#)', (response, words) => {
  expect(answerWords(response, fatigued)).toEqual(words);
});

test('answers stand in the order of their questions', () => {
  const { questions } = answeredForm([urge, food, notes].map((question) => item(question)));
  const given = [notes.respond('Late'), urge.respond(true)];
  const responses = new Map(given.map((response) => [response.question.identifier, response]));
  expect(answersInOrder(questions, responses)).toEqual(given.toReversed());
});
