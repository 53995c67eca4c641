import type { QuestionResponses } from './question';

/** What the patient is told, by question identifier. */
export type QuestionErrors = ReadonlyMap<string, string>;

export interface QuestionResponsesValidator {
  /** Whether the patient may complete. */
  readonly isValid: (responses: QuestionResponses) => boolean;
  readonly getErrors: (responses: QuestionResponses) => QuestionErrors;
}

/** Valid means without errors, unless `isValid` says otherwise. */
export const createValidator = (
  getErrors: QuestionResponsesValidator['getErrors'],
  isValid: QuestionResponsesValidator['isValid'] = (responses) => getErrors(responses).size === 0,
): QuestionResponsesValidator => ({ isValid, getErrors });

/** The messages whose questions have no answer. */
export const unanswered = (
  responses: QuestionResponses,
  messages: Iterable<readonly [identifier: string, message: string]>,
): QuestionErrors => new Map([...messages].filter(([identifier]) => !responses.has(identifier)));

/** For questions that a list without elements doesn't answer. */
export function isAnswered(responses: QuestionResponses, identifier: string): boolean {
  const value = responses.get(identifier)?.value;
  return value !== undefined && !(Array.isArray(value) && value.length === 0);
}

interface FollowUp {
  readonly identifier: string;
  readonly missing?: string;
  readonly unwanted?: string;
}

/** The messages of questions that are needed in one case and unwanted in the other. */
export function followUpErrors(
  responses: QuestionResponses,
  areNeeded: boolean,
  followUps: readonly FollowUp[],
): QuestionErrors {
  const errors = new Map<string, string>();
  for (const { identifier, missing, unwanted } of followUps) {
    const hasAnswer = isAnswered(responses, identifier);
    const message = areNeeded ? !hasAnswer && missing : hasAnswer && unwanted;
    if (message) errors.set(identifier, message);
  }
  return errors;
}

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
