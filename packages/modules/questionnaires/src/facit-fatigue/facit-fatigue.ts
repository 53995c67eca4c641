import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import { Answer, choice, type ChoiceScaleType } from '@ql/domain/questions';

const NotAtAllToVeryMuchEnum = createEnum('NotAtAllToVeryMuch', {
  NotAtAll: new Answer('Not at all', 'NOT_AT_ALL'),
  ALittleBit: new Answer('A little bit', 'A_LITTLE_BIT'),
  Somewhat: new Answer('Somewhat', 'SOMEWHAT'),
  QuiteABit: new Answer('Quite a bit', 'QUITE_A_BIT'),
  VeryMuch: new Answer('Very much', 'VERY_MUCH'),
});

const statementWith =
  (points: readonly number[], scale: ChoiceScaleType) =>
  (identifier: string, apiKey: string, statement: string) =>
    choice(
      identifier,
      apiKey,
      `How true has this been for you during the <b>past 7 days</b>?\n\n<b>${statement}</b>`,
      NotAtAllToVeryMuchEnum,
      points,
      scale,
    );

const fatigue = statementWith([4, 3, 2, 1, 0], 'PositiveToNegative');
const energy = statementWith([0, 1, 2, 3, 4], 'NegativeToPositive');

export const facitFatigueAssessmentType = defineAssessment({
  key: 'FACIT-FATIGUE',
  name: 'FACIT-Fatigue',
  description:
    'Thirteen short statements follow that other people with fatigue have said are important. Please say how much each of them applies to you.',
  frequency: Period.ofWeeks(2),
  items: () => [
    fatigue('Fatigued', 'HI7_FATIGUED', 'I feel fatigued'),
    fatigue('WeakAllOver', 'HI12_WEAK_ALL_OVER', 'I feel weak all over'),
    fatigue('Listless', 'AN1_LISTLESS', 'I feel listless ("washed out")'),
    fatigue('Tired', 'AN2_TIRED', 'I feel tired'),
    fatigue(
      'TroubleStartingThings',
      'AN3_TROUBLE_STARTING_THINGS',
      'I have trouble <bi>starting</bi> things because I am tired',
    ),
    fatigue(
      'TroubleFinishingThings',
      'AN4_TROUBLE_FINISHING_THINGS',
      'I have trouble <bi>finishing</bi> things because I am tired',
    ),
    energy('HaveEnergy', 'AN5_HAVE_ENERGY', 'I have energy'),
    energy(
      'AbleToDoMyUsualActivities',
      'AN7_ABLE_TO_DO_USUAL_ACTIVITIES',
      'I am able to do my usual activities',
    ),
    fatigue(
      'NeedToSleepDuringTheDay',
      'AN8_NEED_TO_SLEEP_DURING_THE_DAY',
      'I need to sleep during the day',
    ),
    fatigue('TooTiredToEat', 'AN12_TOO_TIRED_TO_EAT', 'I am too tired to eat'),
    fatigue(
      'NeedHelpDoingUsualActivities',
      'AN14_NEED_HELP_DOING_USUAL_ACTIVITIES',
      'I need help with my usual activities',
    ),
    fatigue(
      'Frustrated',
      'AN15_FRUSTRATED',
      'I am frustrated by being too tired to do the things I want to do',
    ),
    fatigue(
      'LimitSocialActivity',
      'AN16_LIMIT_SOCIAL_ACTIVITY',
      'I have to limit my social activity because I am tired',
    ),
  ],
  storedEnums: { NotAtAllToVeryMuchEnum },
  score: {
    name: 'FACIT-FATIGUE-SCORE',
    minimum: 0,
    maximum: 52,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
    bands: createEnum('FacitFatigueScoreCategory', {
      SevereFatigue: new ScoreCategory('Severe fatigue', 0, 30, 'RED'),
      AboveAverage: new ScoreCategory('Above average fatigue', 30, 41, 'AMBER'),
      BelowAverage: new ScoreCategory('Below average fatigue', 41, Infinity, 'GREEN'),
    }),
  },
});
