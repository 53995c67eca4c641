import { Period } from '@ql/core/dates';
import { defineAssessment } from '@ql/domain/assessments';
import { item, PointOnScaleQuestion } from '@ql/domain/questions';

const rate = (identifier: string, apiKey: string, text: string, best: string, worst: string) =>
  item(
    new PointOnScaleQuestion(identifier, text, 0, 5, 1, best, worst, 'LowIsPositiveHighIsNegative'),
    apiKey,
  );

export const catAssessmentType = defineAssessment({
  key: 'COPD-ASSESSMENT-TEST',
  name: 'COPD Assessment Test (CAT)',
  description:
    'This questionnaire measures the impact that COPD (chronic obstructive pulmonary disease) has on your wellbeing and daily life.\n\nYour answers and your score can help you and your healthcare professional to manage your COPD better.',
  frequency: Period.ofWeeks(4),
  shouldBeCompletedAtLeastOnce: true,
  items: () => [
    rate(
      'CoughFrequency',
      'COUGH_FREQUENCY',
      'How much do you cough?',
      'I never cough',
      'I cough all the time',
    ),
    rate(
      'PhlegmInChest',
      'PHLEGM_IN_CHEST',
      'How much phlegm (mucus) do you have in your chest?',
      'None at all',
      'My chest is completely full',
    ),
    rate(
      'TightnessInChest',
      'TIGHTNESS_IN_CHEST',
      'How tight does your chest feel?',
      'Not tight at all',
      'Very tight',
    ),
    rate(
      'BreathlessWhenWalkingUpStairsOrHill',
      'BREATHLESS_WHEN_WALKING_UP_STAIRS_OR_HILL',
      'How breathless are you when you walk up a hill or one flight of stairs?',
      'Not breathless',
      'Very breathless',
    ),
    rate(
      'DifficultyDoingActivitiesAtHome',
      'DIFFICULTY_DOING_ACTIVITIES_AT_HOME',
      'How limited are you in your activities at home?',
      'Not limited',
      'Very limited',
    ),
    rate(
      'NoConfidenceInLeavingHome',
      'NO_CONFIDENCE_IN_LEAVING_HOME',
      'How confident are you when you leave your home?',
      'Confident, despite my lung condition',
      'Not at all confident, because of my lung condition',
    ),
    rate(
      'SleepPoorly',
      'SLEEP_POORLY',
      'How do you sleep?',
      'I sleep soundly',
      "I don't sleep soundly, because of my lung condition",
    ),
    rate(
      'LackOfEnergy',
      'LACK_OF_ENERGY',
      'How much energy do you have?',
      'I have lots of energy',
      'I have no energy at all',
    ),
  ],
  score: {
    name: 'COPD_ASSESSMENT_TEST',
    minimum: 0,
    maximum: 40,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
  },
});
