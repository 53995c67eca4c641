import type { Question, QuestionResponse, QuestionResponses } from './question';

export function answerTo<V>(responses: QuestionResponses, question: Question<V>): V | undefined {
  return responses.get(question.identifier)?.value as V | undefined;
}

/** A new answer to the same question takes the place of the old one. */
export const withResponse = (
  responses: QuestionResponses,
  response: QuestionResponse,
): QuestionResponses => new Map(responses).set(response.question.identifier, response);
