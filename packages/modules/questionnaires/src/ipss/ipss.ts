import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import { Answer, choice, type Answers } from '@ql/domain/questions';

const IpssNotAtAllToAlwaysEnum = createEnum('IpssNotAtAllToAlways', {
  NotAtAll: new Answer('Not at all', 'NOT_AT_ALL', 0),
  LessThan1In5: new Answer('Less than 1 time in 5', 'LESS_THAN_ONE_TIME_IN_FIVE', 1),
  LessThanHalf: new Answer('Less than half the time', 'LESS_THAN_HALF_THE_TIME', 2),
  AboutHalf: new Answer('About half the time', 'ABOUT_HALF_THE_TIME', 3),
  MoreThanHalf: new Answer('More than half the time', 'MORE_THAN_HALF_THE_TIME', 4),
  AlmostAlways: new Answer('Almost always', 'ALMOST_ALWAYS', 5),
});

const FrequencyOfGettingUpToUrinateDuringSleepEnum = createEnum(
  'FrequencyOfGettingUpToUrinateDuringSleep',
  {
    None: new Answer('None', 'NONE', 0),
    Once: new Answer('Once', 'ONCE', 1),
    Twice: new Answer('Twice', 'TWICE', 2),
    ThreeTimes: new Answer('3 times', 'THREE_TIMES', 3),
    FourTimes: new Answer('4 times', 'FOUR_TIMES', 4),
    FiveOrMoreTimes: new Answer('5 times or more', 'FIVE_OR_MORE_TIMES', 5),
  },
);

const FeelingAboutCurrentUrinaryConditionEnum = createEnum('FeelingAboutCurrentUrinaryCondition', {
  Delighted: new Answer('Delighted', 'DELIGHTED'),
  Pleased: new Answer('Pleased', 'PLEASED'),
  MostlySatisfied: new Answer('Mostly satisfied', 'MOSTLY_SATISFIED'),
  EquallySatisfiedDissatisfied: new Answer(
    'Mixed – about equally satisfied and dissatisfied',
    'EQUALLY_SATISFIED_DISSATISFIED',
  ),
  MostlyDissatisfied: new Answer('Mostly dissatisfied', 'MOSTLY_DISSATISFIED'),
  Unhappy: new Answer('Unhappy', 'UNHAPPY'),
  Terrible: new Answer('Terrible', 'TERRIBLE'),
});

const ask = (
  identifier: string,
  apiKey: string,
  symptom: string,
  question: string,
  answers: Answers = IpssNotAtAllToAlwaysEnum,
) =>
  choice(
    identifier,
    apiKey,
    `<b>${symptom}</b>\n${question}`,
    answers,
    undefined,
    'PositiveToNegative',
  );

export const ipssAssessmentType = defineAssessment({
  key: 'IPSS',
  name: 'IPSS',
  description:
    'The International Prostate Symptom Score (IPSS) helps your urologist to judge how severe your urinary symptoms are. It is meant for men whose problems are likely to come from an enlarged prostate, and helps to choose a treatment and to follow how it improves your symptoms.',
  frequency: Period.ofWeeks(4),
  shouldBeCompletedAtLeastOnce: true,
  items: () => [
    ask(
      'IncompleteBladderEmptying',
      'SENSATION_OF_NOT_EMPTYING_BLADDER_COMPLETELY',
      'Incomplete emptying',
      'Over the past month, how often have you had the feeling that your bladder was not completely empty after you finished urinating?',
    ),
    ask(
      'UrinateAgainInTwoHours',
      'HAD_TO_URINATE_AGAIN_WITHIN_TWO_HOURS',
      'Frequency',
      'Over the past month, how often have you had to urinate again less than two hours after you finished urinating?',
    ),
    ask(
      'StoppedAndStartedDuringUrination',
      'STOPPED_AND_STARTED_AGAIN_SEVERAL_TIMES_WHEN_URINATING',
      'Intermittency',
      'Over the past month, how often did your stream stop and start again several times when you urinated?',
    ),
    ask(
      'PostponeUrination',
      'DIFFICULT_TO_POSTPONE_URINATION',
      'Urgency',
      'Over the past month, how often have you found it difficult to postpone urination?',
    ),
    ask(
      'WeakUrinaryStream',
      'HAD_WEAK_URINARY_STREAM',
      'Weak stream',
      'Over the past month, how often have you had a weak urinary stream?',
    ),
    ask(
      'PushOrStrainToBeginUrination',
      'PUSHED_OR_STRAINED_TO_BEGIN_URINATION',
      'Straining',
      'Over the past month, how often have you had to push or strain to begin urination?',
    ),
    ask(
      'GetUpToUrinateDuringSleep',
      'GOT_UP_TO_URINATE_AT_BEDTIME',
      'Nocturia',
      'Over the past month, how many times did you typically get up to urinate between going to bed and getting up in the morning?',
      FrequencyOfGettingUpToUrinateDuringSleepEnum,
    ),
    ask(
      'FeelingAboutCurrentUrinaryCondition',
      'FEELING_ABOUT_REST_OF_LIFE_SPENT_WITH_URINARY_CONDITION',
      'Quality of life',
      'If your urinary condition stayed just the way it is now for the rest of your life, how would you feel about that?',
      FeelingAboutCurrentUrinaryConditionEnum,
    ),
  ],
  storedEnums: {
    IpssNotAtAllToAlwaysEnum,
    FrequencyOfGettingUpToUrinateDuringSleepEnum,
    FeelingAboutCurrentUrinaryConditionEnum,
  },
  score: {
    name: 'IPSS',
    minimum: 0,
    maximum: 35,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
    bands: createEnum('IpssAssessmentScoreCategory', {
      Mild: new ScoreCategory('Mildly symptomatic', 0, 8, 'GREEN'),
      Moderate: new ScoreCategory('Moderately symptomatic', 8, 20, 'AMBER'),
      Severe: new ScoreCategory('Severely symptomatic', 20, 36, 'RED'),
    }),
  },
});
