import { boundClock } from '@ql/core/container';
import { IllegalArgumentError } from '@ql/core/errors';

import {
  createQuestionMapEntry,
  DateTimeQuestion,
  type DateTimeBoundaries,
  type QuestionResponses,
} from '../questions';

/** The question that each entry of every diary begins with. */
export const WHEN = 'diary-when-question';

export const whenQuestion = (
  text = 'When',
  limits?: DateTimeBoundaries,
  helpText?: string,
  clockProvider = boundClock,
) => createQuestionMapEntry(new DateTimeQuestion(WHEN, text, clockProvider, limits, helpText));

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
