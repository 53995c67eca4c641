// What several daily records have in common.
import {
  answerTo,
  createValidator,
  item,
  NumericQuestion,
  PlainTextQuestion,
  PointOnScaleQuestion,
  type QuestionErrors,
  type QuestionResponses,
} from '@ql/domain/questions';

export const exerciseMinutes = new NumericQuestion(
  'ExerciseDurationMinutes',
  'For how long did you exercise today?',
  0,
  0,
  1440,
  'minutes',
  "If you didn't exercise today, enter 0.\nAn estimate to the nearest 5 minutes is enough.",
);

export const confidence = (identifier: string) =>
  item(
    new PointOnScaleQuestion(
      identifier,
      'How confident do you feel that your fitness is improving?',
      0,
      10,
      1,
      'Not at all confident',
      'Highly confident',
      'HighIsPositiveLowIsNegative',
    ),
    'CONFIDENCE_OF_IMPROVEMENT',
  );

export const notes = (
  identifier: string,
  apiKey: string,
  activities: string,
  maximumLength: number,
) =>
  item(
    new PlainTextQuestion(
      identifier,
      `Is there anything else that you want to note about today's ${activities}?`,
      maximumLength,
      'Please remember that what you enter in the app is not constantly monitored.',
    ),
    apiKey,
  );

/** As long as the number is missing, nothing is said of the other answers. */
export const numberFirst = (
  question: NumericQuestion,
  missing: string,
  getOtherErrors: (responses: QuestionResponses, isAboveZero: boolean) => QuestionErrors,
) =>
  createValidator((responses) => {
    const number = answerTo(responses, question);
    if (number === undefined) return new Map([[question.identifier, missing]]);
    return getOtherErrors(responses, number > 0);
  });
