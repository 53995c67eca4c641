import { IllegalArgumentError } from '@ql/core/errors';

import type { QuestionResponses } from '../questions';

export const DIARY_WHEN_QUESTION_IDENTIFIER = 'diary-when-question';

export function responsesWithoutResponse(
  responses: QuestionResponses,
  questionIdentifier: string,
): QuestionResponses {
  const others = new Map(responses);
  if (!others.delete(questionIdentifier)) {
    throw new IllegalArgumentError(`No question with ID ${questionIdentifier} found in responses`);
  }
  return others;
}
