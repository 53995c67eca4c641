import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice, type Answers } from '@ql/domain/questions';

const ToWhatExtentEnum = createEnum('ToWhatExtent', {
  NotApplicable: new Answer('Not applicable', 'NOT_APPLICABLE', 0),
  NotAtAll: new Answer('Not at all', 'NOT_AT_ALL', 0),
  ToASmallExtent: new Answer('To a small extent', 'TO_A_SMALL_EXTENT', 1),
  ToSomeExtent: new Answer('To some extent', 'TO_SOME_EXTENT', 2),
  ToALargeExtent: new Answer('To a large extent', 'TO_A_LARGE_EXTENT', 3),
});

const HowMuchPainEnum = createEnum('HowMuchPain', {
  None: new Answer('None', 'NONE', 0),
  Some: new Answer('Some', 'SOME', 1),
  Moderate: new Answer('Moderate', 'MODERATE', 2),
  Considerable: new Answer('Considerable', 'CONSIDERABLE', 3),
});

const extent = {
  values: ToWhatExtentEnum.values.filter((answer) => answer !== ToWhatExtentEnum.NotApplicable),
};

const ask = (identifier: string, apiKey: string, text: string, answers: Answers) =>
  choice(
    identifier,
    apiKey,
    text,
    answers,
    undefined,
    'PositiveToNegative',
    'Choose the option that best describes how you are today.',
  );

const activity = (identifier: string, apiKey: string, name: string, answers: Answers = extent) =>
  ask(
    identifier,
    `ACTIVITY_${apiKey}`,
    `Because of your pelvic girdle pain, how problematic is it for you to <b>${name}</b>?`,
    answers,
  );

const pain = (identifier: string, apiKey: string, time: string) =>
  ask(
    identifier,
    `SYMPTOM_${apiKey}`,
    `How much pain do you feel <b>${time}</b>?`,
    HowMuchPainEnum,
  );

const symptom = (identifier: string, apiKey: string, question: string) =>
  ask(
    identifier,
    `SYMPTOM_${apiKey}`,
    `Because of your pelvic girdle pain, to what extent <b>${question}</b>?`,
    extent,
  );

export const pgqAssessmentType = defineAssessment({
  key: 'PELVIC-GIRDLE-QUESTIONNAIRE',
  name: 'PGQ',
  description:
    'The Pelvic Girdle Questionnaire (PGQ) measures to what extent you find it problematic to carry out activities because of pelvic girdle pain.',
  frequency: Period.ofWeeks(4),
  items: () => [
    activity('DressYourself', 'DRESSING', 'dress yourself'),
    activity(
      'StandForLessThanTenMinutes',
      'STAND_LESS_THAN_TEN_MINUTES',
      'stand for less than 10 minutes',
    ),
    activity(
      'StandForMoreThanSixtyMinutes',
      'STAND_MORE_THAN_SIXTY_MINUTES',
      'stand for more than 60 minutes',
    ),
    activity('BendDown', 'BEND_DOWN', 'bend down'),
    activity(
      'SitForLessThanTenMinutes',
      'SIT_LESS_THAN_TEN_MINUTES',
      'sit for less than 10 minutes',
    ),
    activity(
      'SitForMoreThanSixtyMinutes',
      'SIT_MORE_THAN_SIXTY_MINUTES',
      'sit for more than 60 minutes',
    ),
    activity(
      'WalkForLessThanTenMinutes',
      'WALK_LESS_THAN_TEN_MINUTES',
      'walk for less than 10 minutes',
    ),
    activity(
      'WalkForMoreThanSixtyMinutes',
      'WALK_MORE_THAN_SIXTY_MINUTES',
      'walk for more than 60 minutes',
    ),
    activity('ClimbStairs', 'CLIMB_STAIRS', 'climb stairs'),
    activity('DoHousework', 'HOUSEWORK', 'do housework'),
    activity('CarryLightObjects', 'CARRY_LIGHT_OBJECTS', 'carry light objects'),
    activity('CarryHeavyObjects', 'CARRY_HEAVY_OBJECTS', 'carry heavy objects'),
    activity('GetUpSitDown', 'GET_UP_OR_SIT_DOWN', 'get up or sit down'),
    activity('PushAShoppingCart', 'PUSH_SHOPPING_CART', 'push a shopping trolley'),
    activity('Run', 'RUN', 'run'),
    activity(
      'CarryOutSportingActivities',
      'SPORTING_ACTIVITIES',
      'carry out sporting activities',
      ToWhatExtentEnum,
    ),
    activity('LieDown', 'LIE_DOWN', 'lie down'),
    activity('RollOverInBed', 'ROLL_OVER_IN_BED', 'roll over in bed'),
    activity('NormalSexLife', 'SEX_LIFE', 'have a normal sex life', ToWhatExtentEnum),
    activity('PushSomethingWithOneFoot', 'PUSH_WITH_ONE_FOOT', 'push something with one foot'),
    pain('InTheMorning', 'MORNING_PAIN', 'in the morning'),
    pain('InTheEvening', 'EVENING_PAIN', 'in the evening'),
    symptom('LegsGivenWay', 'LEGS_GIVE_WAY', 'has a leg, or have your legs, given way'),
    symptom('DoThingsMoreSlowly', 'DO_THINGS_MORE_SLOWLY', 'do you do things more slowly'),
    symptom('SleepInterrupted', 'SLEEP_INTERRUPTED', 'is your sleep interrupted'),
  ],
  storedEnums: { HowMuchPainEnum, ToWhatExtentEnum },
  score: {
    name: 'DISABILITY',
    minimum: 0,
    maximum: 75,
    decimalPlacesToRoundScoreTo: 0,
    style: 'Percentage',
  },
});
