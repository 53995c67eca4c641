import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  answerTo,
  choice,
  createChoicesFromTsEnum,
  item,
  ManyChoicesMultipleChoiceQuestion,
  unanswered,
  unscored,
} from '@ql/domain/questions';

import { exerciseMinutes, numberFirst } from '../daily-records';

const LevelOfPhysicalActivity = createEnum('LevelOfPhysicalActivityEnum', {
  Level1GettingStarted: new Answer('Level 1: Getting started', 'LEVEL_1_GETTING_STARTED', 1),
  Level2VeryLight: new Answer('Level 2: Very light', 'LEVEL_2_VERY_LIGHT', 2),
  Level3Light: new Answer('Level 3: Light', 'LEVEL_3_LIGHT', 3),
  Level4Moderate: new Answer('Level 4: Moderate', 'LEVEL_4_MODERATE', 4),
  Level5AsFitAsYouCanBe: new Answer(
    'Level 5: As fit as you can be',
    'LEVEL_5_AS_FIT_AS_YOU_CAN_BE',
    5,
  ),
});

const TypesOfPhysicalActivity = createEnum('TypesOfPhysicalActivityEnum', {
  Aerobic: new Answer('Aerobic activity\n(such as walking, cycling or swimming)', 'AEROBIC'),
  Strength: new Answer(
    'Strength exercises\n(such as sit-to-stand, wall press-ups or lifting weights)',
    'STRENGTH',
  ),
});

export const dailyPhysicalActivityAssessmentType = defineAssessment({
  key: 'MORVA-WXL-DAILY-PHYSICAL-ACTIVITY',
  name: 'Daily Physical Activity',
  description:
    'We recommend some physical activity every day, as a mix of aerobic activity and strength exercises. Every minute counts.\n\nOn harder days you can move down a level, or rest. Being active helps you to recover.',
  frequency: Period.ofDays(1),
  items: () => [
    unscored(item(exerciseMinutes, 'EXERCISE_DURATION_MINUTES')),
    choice(
      'LevelOfPhysicalActivity',
      'LEVEL_OF_PHYSICAL_ACTIVITY',
      'At which level of physical activity were you exercising?',
      LevelOfPhysicalActivity,
      undefined,
      'None',
      "The physical activity section of the library explains the levels.\n\nIf you didn't exercise today, you can skip this question.",
    ),
    item(
      new ManyChoicesMultipleChoiceQuestion(
        'TypesOfPhysicalActivity',
        'Which types of physical activity did you do in that time?',
        createChoicesFromTsEnum(TypesOfPhysicalActivity),
        "Select all that apply. If you didn't exercise today, you can skip this question.",
      ),
      'TYPES_OF_PHYSICAL_ACTIVITY',
    ),
  ],
  storedEnums: {
    LevelOfPhysicalActivityEnum: LevelOfPhysicalActivity,
    TypesOfPhysicalActivityEnum: TypesOfPhysicalActivity,
  },
  validator: numberFirst(
    exerciseMinutes,
    "You didn't say how much exercise you did. Enter 0 if you did none",
    (responses, hasExercised) =>
      hasExercised
        ? unanswered(responses, [
            ['LevelOfPhysicalActivity', 'Question 2 must be answered if you did exercise'],
            ['TypesOfPhysicalActivity', 'Question 3 must be answered if you did exercise'],
          ])
        : new Map(),
  ),
  chart: 'none',
  score: {
    name: 'PHYSICAL_ACTIVITY_LEVEL',
    minimum: 1,
    maximum: 5,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
    calculate: (responses, level) =>
      answerTo(responses, exerciseMinutes) === 0 ? undefined : level || undefined,
  },
});
