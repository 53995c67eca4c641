import { IllegalStateError } from '@ql/core/errors';
import { formatDate, formatTemporalAmount, formatTime } from '@ql/core/formatting';
import {
  onlyQuestions,
  type Choice,
  type Question,
  type QuestionKind,
  type QuestionOfKind,
  type QuestionResponse,
  type QuestionResponses,
  type QuestionSet,
  type ResponseLook,
} from '@ql/domain/questions';

import { NumericLook, PointOnScaleLook } from './response-looks';

type AnswerTo<Q> = Q extends Question<infer Answer> ? Answer : never;

// A method, because each takes only the answer and the question of its own kind.
interface Wording<Answer = unknown, Q = Question> {
  words(
    this: void,
    answer: Answer,
    question: Q,
    look: ResponseLook | undefined,
  ): string | readonly string[];
}

const withUnit = (value: number, unitName?: string) =>
  unitName ? `${value} ${unitName}` : String(value);

const LONG_DATE = 'dd MMMM, yyyy';

interface WithChoices extends Question {
  readonly choices: readonly Choice[];
}

function labelOf({ choices, identifier }: WithChoices, answer: unknown, kind: string): string {
  const choice = choices.find(({ value }) => value === answer);
  if (choice) return choice.label;
  throw new IllegalStateError(
    `${kind} ${identifier} does not have a choice with matching value: ${String(answer)}`,
  );
}

const wordings = {
  multipleChoice: {
    words: (answer, question) => labelOf(question, answer, 'MultipleChoiceQuestion'),
  },
  manyChoices: {
    words: (answers, question) =>
      answers.map((one) => labelOf(question, one, 'ManyChoicesMultipleChoiceQuestion')),
  },
  pointOnScale: {
    words(value, _question, look) {
      const isWorded = look instanceof PointOnScaleLook;
      return (isWorded && look.selectedValueFormatter?.(value)) || String(value);
    },
  },
  measurementOnDate: {
    words: ({ measurement, whenMeasured }, { unitName }) =>
      [
        measurement !== undefined && withUnit(measurement, unitName),
        `measured on ${formatDate(whenMeasured, LONG_DATE)}`,
      ]
        .filter(Boolean)
        .join(', '),
  },
  date: { words: (date) => formatDate(date, LONG_DATE) },
  time: { words: (time) => formatTime(time, 'HH:mm') },
  dateTime: { words: (when) => formatDate(when, `HH:mm, ${LONG_DATE}`) },
  plainText: { words: (text) => text },
  numeric: {
    words(value, { unitName }, look) {
      const isWorded = look instanceof NumericLook;
      return (isWorded && look.valueFormatter?.(value)) || withUnit(value, unitName);
    },
  },
  boolean: { words: (isTrue) => (isTrue ? 'yes' : 'no') },
  quantity: { words: ({ value, unit }) => withUnit(value, unit.displayName) },
  duration: { words: (duration) => formatTemporalAmount(duration, 'Short') },
} satisfies {
  [Kind in QuestionKind]: Wording<AnswerTo<QuestionOfKind<Kind>>, QuestionOfKind<Kind>>;
};

/** One answer in words, with its unit: one text, or one for each choice. */
export function answerWords(
  { question, value }: QuestionResponse,
  look?: ResponseLook,
): readonly string[] {
  const { words }: Wording = wordings[question.kind];
  return [words(value, question, look)].flat();
}

/** Questions without an answer are left out. */
export const answersInOrder = (
  questions: QuestionSet,
  responses: QuestionResponses,
): readonly QuestionResponse[] =>
  onlyQuestions(questions).flatMap(({ identifier }) => responses.get(identifier) ?? []);
