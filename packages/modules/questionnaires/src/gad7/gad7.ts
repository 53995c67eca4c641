import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

export const NotAtAllToNearlyEverydayFrequencyEnum = createEnum(
  'NotAtAllToNearlyEverydayFrequency',
  {
    NotAtAll: new Answer('Not at all', 'NOT_AT_ALL', 0),
    SeveralDays: new Answer('Several days', 'SEVERAL_DAYS', 1),
    MoreThanHalfTheDays: new Answer('More than half the days', 'MORE_THAN_HALF_THE_DAYS', 2),
    NearlyEveryDay: new Answer('Nearly every day', 'NEARLY_EVERY_DAY', 3),
  },
);

/** Asks how often the patient was bothered by a problem. */
export const bothered = (identifier: string, apiKey: string, problem: string) =>
  choice(
    identifier,
    apiKey,
    `How often, <b>over the last 2 weeks</b>, have you been bothered by the following:\n\n<b>${problem}?</b>`,
    NotAtAllToNearlyEverydayFrequencyEnum,
  );

export const gad7AssessmentType = defineAssessment({
  key: 'GAD-7',
  name: 'GAD-7',
  description: 'This questionnaire asks about the impact of anxiety on your life.',
  frequency: Period.ofWeeks(2),
  items: () => [
    bothered(
      'FeelingNervousAnxiousOrOnEdge',
      'FEELING_NERVOUS_ANXIOUS_OR_ON_EDGE',
      'Feeling nervous, anxious or on edge',
    ),
    bothered(
      'NotBeingAbleToStopOrControlWorrying',
      'NOT_BEING_ABLE_TO_STOP_OR_CONTROL_WORRYING',
      'Not being able to stop or control worrying',
    ),
    bothered(
      'WorryingTooMuchAboutDifferentThings',
      'WORRYING_TOO_MUCH_ABOUT_DIFFERENT_THINGS',
      'Worrying too much about different things',
    ),
    bothered('TroubleRelaxing', 'TROUBLE_RELAXING', 'Trouble relaxing'),
    bothered(
      'BeingSoRestlessThatItIsHardToSitStill',
      'BEING_SO_RESTLESS_IT_IS_HARD_TO_SIT_STILL',
      'Being so restless that it is hard to sit still',
    ),
    bothered(
      'BecomingEasilyAnnoyedOrIrritable',
      'BECOMING_EASILY_ANNOYED_OR_IRRITABLE',
      'Becoming easily annoyed or irritable',
    ),
    bothered(
      'FeelingAfraidAsIfSomethingAwfulMightHappen',
      'FEELING_AFRAID_AS_IF_SOMETHING_AWFUL_MIGHT_HAPPEN',
      'Feeling afraid as if something awful might happen',
    ),
  ],
  storedEnums: { NotAtAllToNearlyEverydayFrequencyEnum },
  score: {
    name: 'GAD-7',
    minimum: 0,
    maximum: 21,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
  },
});
