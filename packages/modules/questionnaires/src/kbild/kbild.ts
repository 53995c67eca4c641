import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice, type ChoiceScaleType } from '@ql/domain/questions';

const BreathlessWhenWalkingUp = createEnum('BreathlessWhenWalkingUpStairsInclineOrHill', {
  EveryTime: new Answer('Every time', 'EVERY_TIME'),
  MostTimes: new Answer('Most times', 'MOST_TIMES'),
  SeveralTimes: new Answer('Several times', 'SEVERAL_TIMES'),
  SomeTimes: new Answer('Some times', 'SOME_TIMES'),
  Occasionally: new Answer('Occasionally', 'OCCASIONALLY'),
  Rarely: new Answer('Rarely', 'RARELY'),
  Never: new Answer('Never', 'NEVER'),
});

const ShareOfTime = createEnum('KBILDGenericResponse', {
  AllTheTime: new Answer('All of the time', 'ALL_OF_THE_TIME'),
  MostTime: new Answer('Most of the time', 'MOST_OF_THE_TIME'),
  GoodBitTime: new Answer('A good bit of the time', 'A_GOOD_BIT_OF_THE_TIME'),
  SomeTime: new Answer('Some of the time', 'SOME_OF_THE_TIME'),
  LittleTime: new Answer('A little of the time', 'A_LITTLE_OF_THE_TIME'),
  HardlyAnyTime: new Answer('Hardly any of the time', 'HARDLY_ANY_OF_THE_TIME'),
  None: new Answer('None of the time', 'NONE_OF_THE_TIME'),
});

const FinanciallyWorseOff = createEnum('FinanciallyWorseOff', {
  Significant: new Answer('A significant amount', 'SIGNIFICANT_AMOUNT'),
  Large: new Answer('A large amount', 'LARGE_AMOUNT'),
  Considerable: new Answer('A considerable amount', 'A_CONSIDERABLE_AMOUNT'),
  Reasonable: new Answer('A reasonable amount', 'A_REASONABLE_AMOUNT'),
  Small: new Answer('A small amount', 'A_SMALL_AMOUNT'),
  Hardly: new Answer('Hardly at all', 'HARDLY_AT_ALL'),
  Not: new Answer('Not at all', 'NOT_AT_ALL'),
});

const ask = (
  identifier: string,
  apiKey: string,
  text: string,
  scale: ChoiceScaleType = 'NegativeToPositive',
) => choice(identifier, apiKey, `In the last 2 weeks, ${text}`, ShareOfTime, undefined, scale);

export const kbildAssessmentType = defineAssessment({
  key: 'KBILD',
  name: "The King's Brief Interstitial Lung Disease",
  description: 'This questionnaire measures how your lung disease affects your life.',
  frequency: Period.ofWeeks(4),
  shouldBeCompletedAtLeastOnce: true,
  items: () => [
    choice(
      'BreathlessWhenWalkingUpStairsInclineOrHill',
      'BREATHLESS_WHEN_WALKING_UP_STAIRS_INCLINE_OR_HILL',
      'In the last 2 weeks, have you been breathless when climbing stairs or walking up an incline or hill?',
      BreathlessWhenWalkingUp,
      undefined,
      'NegativeToPositive',
    ),
    ask(
      'ChestFeelsTight',
      'CHEST_FEELS_TIGHT',
      'has your chest felt tight because of your lung condition?',
    ),
    ask(
      'WorriedAboutSeriousnessOfLungComplaint',
      'WORRIED_ABOUT_SERIOUSNESS_OF_LUNG_COMPLAINT',
      'have you worried about how serious your lung complaint is?',
    ),
    ask(
      'AvoidedThingsThatMakeMeBreathless',
      'AVOIDED_THINGS_THAT_MAKE_ME_BREATHLESS',
      'have you avoided things that make you breathless?',
    ),
    ask(
      'FeltInControlOfLungCondition',
      'FELT_IN_CONTROL_OF_LUNG_CONDITION',
      'have you felt in control of your lung condition?',
      'PositiveToNegative',
    ),
    ask('FeelDown', 'FEEL_DOWN', 'has your lung complaint made you feel fed up or low?'),
    ask(
      'FeltAirHunger',
      'FELT_AIR_HUNGER',
      'have you felt the urge to breathe, also known as "air hunger"?',
    ),
    ask('FeelAnxious', 'FEEL_ANXIOUS', 'has your lung condition made you feel anxious?'),
    ask(
      'ExperiencedWheezeOrWhistlingSoundsFromChest',
      'EXPERIENCED_WHEEZE_OR_WHISTLING_SOUNDS_FROM_CHEST',
      'have you heard a wheeze or whistling sounds from your chest?',
    ),
    ask(
      'FeelLungDiseaseIsGettingWorse',
      'FEEL_LUNG_DISEASE_IS_GETTING_WORSE',
      'have you felt that your lung disease is getting worse?',
    ),
    ask(
      'LungConditionInterferedWithTasks',
      'LUNG_CONDITION_INTERFERED_WITH_TASKS',
      'has your lung condition got in the way of your work or other daily tasks?',
    ),
    ask(
      'ExpectedLungConditionToGetWorse',
      'EXPECTED_LUNG_CONDITION_TO_GET_WORSE',
      'have you expected your lung complaint to get worse?',
    ),
    ask(
      'DifficultyCarryingThings',
      'DIFFICULTY_CARRYING_THINGS',
      'has your lung condition limited you in carrying things, such as shopping?',
    ),
    ask(
      'ThoughtMoreAboutEndOfLife',
      'THOUGHT_MORE_ABOUT_END_OF_LIFE',
      'has your lung condition made you think more about the end of your life?',
    ),
    choice(
      'FinanciallyWorseOff',
      'FINANCIALLY_WORSE_OFF',
      'Are you financially worse off because of your lung condition?',
      FinanciallyWorseOff,
      undefined,
      'NegativeToPositive',
    ),
  ],
  storedEnums: {
    BreathlessWhenWalkingUpStairsInclineOrHill: BreathlessWhenWalkingUp,
    KBILDGenericResponse: ShareOfTime,
    FinanciallyWorseOff,
  },
});
