import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import {
  Answer,
  answerTo,
  choice,
  item,
  optional,
  PointOnScaleQuestion,
  unscored,
} from '@ql/domain/questions';

export const LevelOfDifficultyEnum = createEnum('LevelOfDifficulty', {
  None: new Answer('Without any difficulty', 'NONE', 0),
  Some: new Answer('With some difficulty', 'SOME', 1),
  Much: new Answer('With much difficulty', 'MUCH', 2),
  Unable: new Answer('Unable to do', 'UNABLE', 3),
});

/** Asks how well the patient could do something during the last week. */
export const able = (
  identifier: string,
  apiKey: string,
  activity: string,
  helpText: string,
  sectionTitle?: string,
) =>
  choice(
    identifier,
    apiKey,
    `Over the last week, were you able to <b>${activity}</b>?`,
    LevelOfDifficultyEnum,
    undefined,
    'PositiveToNegative',
    helpText,
    sectionTitle,
  );

const ableNow = (identifier: string, apiKey: string, activity: string) =>
  able(identifier, apiKey, activity, 'Choose the one best answer for your abilities at present.');

/** Matters to the clinic, not to the score. */
const wellBeing = (identifier: string, apiKey: string, activity: string) =>
  optional(unscored(ableNow(identifier, apiKey, activity)));

const scale = (identifier: string, text: string, lowest: string, highest: string) =>
  new PointOnScaleQuestion(
    identifier,
    text,
    0,
    10,
    0.5,
    lowest,
    highest,
    'LowIsPositiveHighIsNegative',
  );

const painQuestion = scale(
  'PainInLastWeek',
  'How much pain have you had because of your condition over the past week?',
  'No pain',
  'Pain as bad as it could be',
);

const generalQuestion = scale(
  'HowAreYouDoing',
  'Considering all the ways in which your condition may affect you, how are you doing at present?',
  'Very well',
  'Very poorly',
);

export const rapid3AssessmentType = defineAssessment({
  key: 'RAPID3',
  name: 'RAPID3',
  description:
    'The Routine Assessment of Patient Index Data 3 (RAPID3) is an index of disease activity, calculated from a short questionnaire. It measures how arthritis affects your daily life.',
  frequency: Period.ofWeeks(1),
  items: () => [
    ableNow(
      'DressLaceShoesButtons',
      'DRESS',
      'dress yourself, including tying laces and doing up buttons',
    ),
    ableNow('GetInAndOutOfBed', 'ARISE', 'get in and out of bed'),
    ableNow('LiftCupOrGlassToMouth', 'DRINK', 'lift a full cup or glass to your mouth'),
    ableNow('WalkOutdoors', 'WALK', 'walk outdoors on flat ground'),
    ableNow('WashDryBody', 'WASH_DRY', 'wash and dry your whole body'),
    ableNow('BendDown', 'BEND_DOWN', 'bend down to pick up clothing from the floor'),
    ableNow('TurnFaucets', 'TURN_FAUCETS', 'turn ordinary taps on and off'),
    ableNow(
      'GetInOutCarBusTrainPlane',
      'GET_IN_OUT_VEHICLE',
      'get in and out of a car, bus, train or aeroplane',
    ),
    ableNow(
      'WalkTwoMiles',
      'WALK_TWO_MILES',
      'walk two miles (three kilometres), if you wished to',
    ),
    ableNow(
      'RecreationalActivities',
      'RECREATIONAL_ACTIVITIES',
      'take part in leisure activities and sports, if you wished to',
    ),
    wellBeing('GetGoodNightsSleep', 'SLEEP_WELL', "get a good night's sleep"),
    wellBeing(
      'DealWithAnxietyNervousness',
      'DEAL_WITH_ANXIETY',
      'deal with feelings of anxiety or being nervous',
    ),
    wellBeing(
      'DealWithDepression',
      'DEAL_WITH_DEPRESSION',
      'deal with feelings of depression or feeling low',
    ),
    unscored(item(painQuestion, 'PAIN')),
    unscored(item(generalQuestion, 'DURADU')),
  ],
  storedEnums: { LevelOfDifficultyEnum },
  score: {
    name: 'RAPID3-CUMULATIVE-SCORE',
    minimum: 0,
    maximum: 30,
    decimalPlacesToRoundScoreTo: 1,
    style: 'ValueOutOfMaximum',
    bands: createEnum('Rapid3ScoreCategory', {
      NearRemission: new ScoreCategory('Near remission', 0, 3.9, 'GREEN'),
      LowSeverity: new ScoreCategory('Low severity', 3.9, 6.9, 'GREEN'),
      ModerateSeverity: new ScoreCategory('Moderate severity', 6.9, 12.9, 'AMBER'),
      HighSeverity: new ScoreCategory('High severity', 12.9, Infinity, 'RED'),
    }),
    calculate(responses, difficulty) {
      const pain = answerTo(responses, painQuestion) ?? NaN;
      const general = answerTo(responses, generalQuestion) ?? NaN;
      return Number((difficulty / 3 + pain + general).toFixed(1));
    },
  },
});
