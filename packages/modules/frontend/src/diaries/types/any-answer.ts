import { WHEN } from '@ql/domain/diaries';
import type { QuestionErrors, QuestionResponses } from '@ql/domain/questions';

/** For entries whose questions can all be left out, but not all at once. */
export const anyAnswer =
  (firstQuestion: string) =>
  (responses: QuestionResponses): QuestionErrors =>
    new Map(
      responses.has(WHEN) && responses.size === 1
        ? [[firstQuestion, 'Please provide at least one answer']]
        : [],
    );
