import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment, type AssessmentScoreCategoryColour } from '@ql/domain/assessments';
import {
  Answer,
  answerTo,
  choice,
  createValidator,
  followUpErrors,
  item,
  requireAnswers,
  unscored,
} from '@ql/domain/questions';

import { numberedDisc } from '../borg';
import { confidence, exerciseMinutes } from '../daily-records';

const breathlessness = (label: string, level: number, colour: AssessmentScoreCategoryColour) =>
  new Answer(label, level, 0, numberedDisc(level, colour));

/** Green are the levels to aim for. */
const NothingToMaximal = createEnum('NothingToMaximalEnumValue', {
  NothingAtAll: breathlessness('Nothing at all', 0, 'RED'),
  VeryVerySlightJustNoticeable: breathlessness('Very, very slight (just noticeable)', 0.5, 'RED'),
  VerySlight: breathlessness('Very slight', 1, 'AMBER'),
  Slight: breathlessness('Slight', 2, 'AMBER'),
  Moderate: breathlessness('Moderate', 3, 'GREEN'),
  SomewhatSevere: breathlessness('Somewhat severe', 4, 'GREEN'),
  Severe: breathlessness('Severe', 5, 'AMBER'),
  SevereToVerySevere: breathlessness('Severe to very severe', 6, 'AMBER'),
  VerySevere: breathlessness('Very severe', 7, 'RED'),
  VerySevereToVeryVerySevere: breathlessness('Very severe to very, very severe', 8, 'RED'),
  VeryVerySevereAlmostMaximal: breathlessness('Very, very severe (almost maximal)', 9, 'RED'),
  Maximal: breathlessness('Maximal', 10, 'RED'),
});

const alwaysRequired = requireAnswers(
  ['ExerciseDurationMinutes', 'MODIFIED_BORG', 'ConfidenceOfImprovement'],
  ['ExerciseDurationMinutes', 'ConfidenceOfImprovement'],
);

export const prehabDailyExerciseAssessmentType = defineAssessment({
  key: 'PREHAB-DAILY-EXERCISE',
  name: 'Daily Exercise',
  description: 'Try to exercise every day. Every minute counts. You can do it!',
  frequency: Period.ofDays(1),
  items: () => [
    unscored(item(exerciseMinutes, 'EXERCISE_DURATION_MINUTES')),
    choice(
      'MODIFIED_BORG',
      'MODIFIED_BORG',
      'On this scale, what was the most breathless that you felt while you exercised today?\nRemember that your target is 3 or 4.',
      NothingToMaximal,
      undefined,
      'None',
      "If you didn't exercise today, you can skip this question.",
    ),
    confidence('ConfidenceOfImprovement'),
  ],
  storedEnums: { NothingToMaximalEnum: NothingToMaximal },
  validator: createValidator((responses) => {
    const hasExercised = (answerTo(responses, exerciseMinutes) ?? 0) > 0;
    const ofExercise = { identifier: 'MODIFIED_BORG', missing: 'Question 2 was not answered' };
    return new Map([
      ...alwaysRequired.getErrors(responses),
      ...followUpErrors(responses, hasExercised, [ofExercise]),
    ]);
  }),
  score: {
    name: 'CONFIDENCE_OF_IMPROVEMENT',
    minimum: 0,
    maximum: 10,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
