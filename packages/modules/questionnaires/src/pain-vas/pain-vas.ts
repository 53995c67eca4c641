import { defineAssessment } from '@ql/domain/assessments';
import { createValidator, item, PointOnScaleQuestion, unanswered } from '@ql/domain/questions';

export const painVasAssessmentType = defineAssessment({
  key: 'PAIN-VAS',
  name: 'Pain VAS',
  description:
    'The visual analogue scale (VAS) measures how strong your pain is. There is one question.',
  items: () => [
    item(
      new PointOnScaleQuestion(
        'LevelOfPainLastWeek',
        'What was your average level of pain over the last week?',
        0,
        10,
        1,
        'No pain',
        'Worst possible pain',
        'LowIsPositiveHighIsNegative',
      ),
      'LAST_WEEK_AVERAGE_LEVEL_OF_PAIN',
    ),
  ],
  validator: createValidator((responses) =>
    unanswered(responses, [
      ['LevelOfPainLastWeek', "You didn't say what your level of pain was last week"],
    ]),
  ),
  score: {
    name: 'PAIN_VAS_SCORE',
    minimum: 0,
    maximum: 10,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
  },
});
