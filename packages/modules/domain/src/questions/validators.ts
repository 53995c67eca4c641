import type { QuestionResponses } from './question';

/** What the patient is told, by question identifier. */
export type QuestionErrors = ReadonlyMap<string, string>;

export interface QuestionResponsesValidator {
  /** Whether the patient may complete. */
  readonly isValid: (responses: QuestionResponses) => boolean;
  readonly getErrors: (responses: QuestionResponses) => QuestionErrors;
  readonly getDisabledQuestions: () => readonly string[];
}

const noQuestions: readonly string[] = [];

/** Valid means without errors, unless `isValid` says otherwise. */
export const createValidator = (
  getErrors: QuestionResponsesValidator['getErrors'],
  isValid: QuestionResponsesValidator['isValid'] = (responses) => getErrors(responses).size === 0,
): QuestionResponsesValidator => ({
  isValid,
  getErrors,
  getDisabledQuestions: () => noQuestions,
});

/** The messages whose questions have no answer. */
export const unanswered = (
  responses: QuestionResponses,
  messages: Iterable<readonly [identifier: string, message: string]>,
): QuestionErrors => new Map([...messages].filter(([identifier]) => !responses.has(identifier)));

/** Messages count the questions in the given order. */
export function requireAnswers(
  order: readonly string[],
  required = order,
): QuestionResponsesValidator {
  const messages = required.map(
    (identifier) =>
      [identifier, `Question ${order.indexOf(identifier) + 1} was not answered`] as const,
  );
  return createValidator((responses) => unanswered(responses, messages));
}
