import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  choice,
  createChoicesFromTsEnum,
  followUpErrors,
  item,
  ManyChoicesMultipleChoiceQuestion,
  NumericQuestion,
} from '@ql/domain/questions';

import { numberFirst } from '../daily-records';

const WhyInhalerWasUsed = createEnum('WhyInhalerWasUsedEnum', {
  WakingUp: new Answer('Waking up', 'WAKING_UP'),
  ClimbingStairs: new Answer('Climbing stairs', 'CLIMBING_STAIRS'),
  Showering: new Answer('Showering', 'SHOWERING'),
  GentleWalk: new Answer('On a gentle walk', 'ON_A_GENTLE_WALK'),
  BeforeEnergeticExercise: new Answer('Before energetic exercise', 'BEFORE_ENERGETIC_EXERCISE'),
  SoonAfterStartingExercise: new Answer(
    'Soon after starting exercise',
    'SOON_AFTER_STARTING_EXERCISE',
  ),
  AfterProlongedExercise: new Answer('After prolonged exercise', 'AFTER_PROLONGED_EXERCISE'),
  EatingOrAfterEating: new Answer('Eating, or after eating', 'EATING_OR_AFTER_EATING'),
  TalkingOrLaughing: new Answer('Talking or laughing', 'TALKING_OR_LAUGHING'),
  FeelingAnxious: new Answer('Feeling anxious', 'FEELING_ANXIOUS'),
  HotCrowdedPlace: new Answer('In a hot or crowded place', 'IN_HOT_OR_CROWDED_PLACE'),
  BreathingColdAir: new Answer('Breathing cold air', 'BREATHING_COLD_AIR'),
  SmellingStrongSmells: new Answer('Smelling strong smells', 'SMELLING_STRONG_SMELLS'),
  LyingDown: new Answer('Lying down', 'LYING_DOWN'),
  WhenWokenFromSleep: new Answer('When woken from sleep', 'WHEN_WOKEN_FROM_SLEEP'),
  Other: new Answer('Something else', 'OTHER'),
});

const DidTryQuickFixExercise = createEnum('DidTryQuickFixExercise', {
  DontKnowAnyExercises: new Answer(
    "I don't know any quick-fix exercises",
    'DONT_KNOW_ANY_EXERCISES',
  ),
  NoneOfTheTime: new Answer('None of the time', 'NONE_OF_THE_TIME'),
  SomeOfTheTime: new Answer('Some of the time', 'SOME_OF_THE_TIME'),
  MostOfTheTime: new Answer('Most of the time', 'MOST_OF_THE_TIME'),
  AllOfTheTime: new Answer('All of the time', 'ALL_OF_THE_TIME'),
});

const puffsQuestion = new NumericQuestion(
  'NumberOfInhalerPuffs',
  "How many puffs of your reliever inhaler (usually the blue one) have you used since yesterday's questions?",
  0,
  0,
  99,
  undefined,
  "If you didn't use your inhaler, enter 0.",
);

export const dailyInhalerUsageAssessmentType = defineAssessment({
  key: 'MORVA-WXL-DAILY-RELIEVER-INHALER-USAGE',
  name: 'Daily Reliever Inhaler Usage',
  description: 'This is a record of how much you use your inhaler each day.',
  frequency: Period.ofDays(1),
  items: () => [
    item(puffsQuestion, 'NUMBER_OF_INHALER_PUFFS'),
    item(
      new ManyChoicesMultipleChoiceQuestion(
        'WhatDidYouDoBeforeYouNeededPuffs',
        'What were you doing when you used your reliever inhaler?',
        createChoicesFromTsEnum(WhyInhalerWasUsed),
        "Select all that apply. If you didn't use your inhaler, skip this question.",
      ),
      'DID_BEFORE_NEEDED_PUFFS',
    ),
    choice(
      'TriedQuickFixBreathingExercise',
      'TRIED_QUICK_FIX_BREATHING_EXERCISE',
      'Did you try a quick-fix breathing exercise before you used your reliever inhaler?',
      DidTryQuickFixExercise,
      undefined,
      'None',
      "Select one answer. If you didn't use your inhaler today, skip this question.",
    ),
  ],
  storedEnums: {
    WhyInhalerWasUsedEnum: WhyInhalerWasUsed,
    DidTryQuickFixExerciseEnum: DidTryQuickFixExercise,
  },
  validator: numberFirst(
    puffsQuestion,
    "You didn't say how many puffs of your inhaler you used. Enter 0 if you didn't use it",
    (responses, hasUsedInhaler) =>
      followUpErrors(responses, hasUsedInhaler, [
        {
          identifier: 'WhatDidYouDoBeforeYouNeededPuffs',
          missing: 'Question 2 must be answered if you used your reliever inhaler',
          unwanted: "You said you didn't use your inhaler but selected a reason for its use.",
        },
        {
          identifier: 'TriedQuickFixBreathingExercise',
          missing: 'Question 3 must be answered if you used your reliever inhaler',
          unwanted:
            "You said you didn't use your inhaler but selected that you have tried quick-fix breathing exercise.",
        },
      ]),
  ),
  chart: { axisStep: 20 },
  score: {
    name: 'NUMBER_OF_INHALER_PUFFS',
    minimum: 0,
    maximum: 99,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
  },
});
