import { Duration, Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  answerTo,
  choice,
  createChoicesFromTsEnum,
  createValidator,
  DurationQuestion,
  followUpErrors,
  item,
  ManyChoicesMultipleChoiceQuestion,
  MultipleChoiceQuestion,
  requireAnswers,
  unscored,
  type QuestionErrors,
  type QuestionResponses,
} from '@ql/domain/questions';

import { confidence, notes } from '../daily-records';
import { Effort, effortBands } from './effort';

const Activity = createEnum('WhatActivitiesDidYouDo', {
  WalkingNormal: new Answer('Walking at a normal pace', 'WALKING_NORMAL_PACE'),
  WalkingFast: new Answer('Walking at a fast pace', 'WALKING_FAST_PACE'),
  Jogging: new Answer('Jogging', 'JOGGING'),
  Swimming: new Answer('Swimming', 'SWIMMING'),
  Gym: new Answer('Gym or home exercise programme', 'GYM_OR_HOME_EXERCISE_PROGRAMME'),
  Housework: new Answer('Housework', 'HOUSEWORK'),
  Gardening: new Answer('Gardening', 'GARDENING'),
  Shops: new Answer('Going to the shops', 'GOING_TO_THE_SHOPS'),
  Other: new Answer('Another activity (please note it in the last question)', 'OTHER'),
});

const totalTime = new DurationQuestion(
  'HowLongDidYouExercise',
  'For how long did you exercise or do other physical activity today?',
  'An estimate to the nearest 5 minutes is enough. If you had a day without exercise or other activity, enter 0.',
  undefined,
  Duration.ZERO,
  Duration.ofDays(1),
);

const activities = new ManyChoicesMultipleChoiceQuestion(
  'WhatActivitiesDidYouDo',
  'Which activities did you do?',
  createChoicesFromTsEnum(Activity),
  'Select all that apply. If you had a day without exercise or activity, skip this question.',
);

const hardestActivity = new MultipleChoiceQuestion(
  'WhichActivityMadeYouWorkHardest',
  'Which activity made you work hardest?',
  createChoicesFromTsEnum(Activity),
  'None',
  'Select one activity only. If you had a day without exercise or activity, skip this question.',
);

const hardestTime = new DurationQuestion(
  'HowLongDidYouDoHardestActivity',
  'For how long did you do that hardest activity?',
  'An estimate to the nearest 5 minutes is enough. If you had a day without exercise, skip this question.',
  undefined,
  Duration.ofMinutes(1),
  Duration.ofDays(1),
);

const ofExercise = [
  activities.identifier,
  'HowHardDidYouWork',
  hardestActivity.identifier,
  hardestTime.identifier,
].map((identifier, index) => ({
  identifier,
  missing: `Question ${index + 2} was not answered`,
  unwanted: `Question ${index + 2} should not be answered if you did not exercise`,
}));

const alwaysRequired = requireAnswers(
  [
    totalTime.identifier,
    ...ofExercise.map(({ identifier }) => identifier),
    'HowConfidentThatFitnessImproving',
  ],
  [totalTime.identifier, 'HowConfidentThatFitnessImproving'],
);

function getErrors(responses: QuestionResponses): QuestionErrors {
  const errors = new Map(alwaysRequired.getErrors(responses));
  const total = answerTo(responses, totalTime);
  if (!total) return errors;
  const hasExercised = !total.isZero();
  for (const [identifier, message] of followUpErrors(responses, hasExercised, ofExercise)) {
    errors.set(identifier, message);
  }
  if (!hasExercised) return errors;

  const time = answerTo(responses, hardestTime);
  if (time && time.compareTo(total) > 0) {
    errors.set(
      hardestTime.identifier,
      'Please make sure the time taken on your hardest activity is not longer than your total exercise time today',
    );
  }
  const hardest = answerTo(responses, hardestActivity);
  if (hardest && answerTo(responses, activities)?.includes(hardest) === false) {
    errors.set(
      hardestActivity.identifier,
      'Please choose your hardest activity out of the ones you selected in Question 2',
    );
  }
  return errors;
}

export const dailyActivityRecordAssessmentType = defineAssessment({
  key: 'MORVA-WXL-DAILY-ACTIVITY-RECORD',
  name: 'Daily Activity Record',
  description: 'Record your daily physical activity and exercise.',
  frequency: Period.ofDays(1),
  items: () => [
    item(totalTime, 'TIME_SPENT_PERFORMING_PHYSICAL_ACTIVITY_DURATION'),
    item(activities, 'WHICH_ACTIVITIES_DONE'),
    choice(
      'HowHardDidYouWork',
      'BORG_RPE',
      'What was the hardest that you worked today? Please choose a level of exertion on this scale.',
      Effort,
      undefined,
      'None',
      'If you had a day without exercise or activity, skip this question.',
    ),
    item(hardestActivity, 'HARDEST_ACTIVITY'),
    item(hardestTime, 'TIME_SPENT_DOING_HARDEST_ACTIVITY_DURATION'),
    unscored(confidence('HowConfidentThatFitnessImproving')),
    notes('AdditionalNotes', 'NOTES_ABOUT_ACTIVITIES', 'activities', 2000),
  ],
  storedEnums: { HowHardDidYouWorkEnum: Effort, WhatActivitiesDidYouDoEnum: Activity },
  validator: createValidator(getErrors),
  chart: 'none',
  score: {
    name: 'BORG_RPE',
    minimum: 6,
    maximum: 20,
    decimalPlacesToRoundScoreTo: 1,
    style: 'ValueOnly',
    bands: effortBands,
    calculate: (responses, effort) =>
      answerTo(responses, totalTime)?.isZero() ? undefined : effort || undefined,
  },
});
