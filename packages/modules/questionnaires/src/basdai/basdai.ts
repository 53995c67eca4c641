import { Duration, Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { formatTemporalAmount } from '@ql/core/formatting';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import { item, PointOnScaleQuestion } from '@ql/domain/questions';
import { PointOnScaleLook } from '@ql/frontend/questions';

const LONGEST_MINUTES = 120;
/** Level and duration of the stiffness count as one symptom. */
const STIFFNESS_WEIGHT = 0.5;
const TWO_HOURS_OR_MORE = '2 hours or more';

const rate = (identifier: string, apiKey: string, symptom: string, weight = 1) =>
  item(
    new PointOnScaleQuestion(
      identifier,
      `How would you describe the overall level of ${symptom}?`,
      0,
      10,
      1,
      'None',
      'Very severe',
      'LowIsPositiveHighIsNegative',
    ),
    apiKey,
    { toPoints: (level) => level * weight },
  );

export const basdaiAssessmentType = defineAssessment({
  key: 'BASDAI',
  name: 'BASDAI',
  description:
    'The Bath Ankylosing Spondylitis Disease Activity Index (BASDAI) measures disease activity in ankylosing spondylitis. Its six questions cover the five main symptoms.',
  frequency: Period.ofWeeks(1),
  items: () => [
    rate('FatigueTiredness', 'FATIGUE_OR_TIREDNESS', '<b>fatigue or tiredness</b> you have had'),
    rate(
      'NeckBackOrHipPain',
      'NECK_BACK_OR_HIP_PAIN',
      '<b>neck, back or hip pain</b> you have had because of your condition',
    ),
    rate(
      'PainSwellingInJoints',
      'OTHER_JOINT_PAIN',
      '<b>pain or swelling in joints other than</b> your neck, back and hips',
    ),
    rate(
      'Discomfort',
      'DISCOMFORT_FROM_TENDERNESS',
      '<b>discomfort</b> you have had from any areas <b>tender to touch or pressure</b>',
    ),
    rate(
      'MorningStiffness',
      'STIFFNESS_WHEN_YOU_WAKE_UP',
      '<b>morning stiffness</b> you have had from the time you wake up',
      STIFFNESS_WEIGHT,
    ),
    item(
      new PointOnScaleQuestion(
        'MorningStiffnessDuration',
        'How long does your morning stiffness last from the time you wake up?',
        0,
        LONGEST_MINUTES,
        15,
        '0 minutes',
        TWO_HOURS_OR_MORE,
        'LowIsPositiveHighIsNegative',
      ),
      'STIFFNESS_DURATION_WHEN_YOU_WAKE_UP',
      { toPoints: (minutes) => (minutes / LONGEST_MINUTES) * 10 * STIFFNESS_WEIGHT },
    ),
  ],
  score: {
    name: 'BASDAI',
    minimum: 0,
    maximum: 10,
    decimalPlacesToRoundScoreTo: 1,
    style: 'ValueOnly',
    calculate: (_, sumOfPoints) => sumOfPoints / 5,
    bands: createEnum('BASDAIScoreCategory', {
      NonMinimal: new ScoreCategory('Non/Mininal', 0, 4, 'GREEN'),
      ModeratelySevere: new ScoreCategory('Moderately severe', 4, 7, 'AMBER'),
      Severe: new ScoreCategory('Severe', 7, Infinity, 'RED'),
    }),
  },
  views: {
    questionResponseCustomisations: {
      looks: new Map([
        [
          'MorningStiffnessDuration',
          new PointOnScaleLook({
            hideValuesInExtentLabels: true,
            selectedValueFormatter: (minutes) =>
              minutes === LONGEST_MINUTES
                ? TWO_HOURS_OR_MORE
                : formatTemporalAmount(Duration.ofMinutes(minutes), 'Long'),
          }),
        ],
      ]),
    },
  },
});
