import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment, ScoreCategory } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const HowOften = createEnum('LarsNeverToAtLeastOncePerWeek', {
  NoNever: new Answer('No, never', 'NEVER'),
  YesLessThanOncePerWeek: new Answer('Yes, less than once per week', 'LESS_THAN_ONCE_PER_WEEK'),
  YesAtLeastOncePerWeek: new Answer('Yes, at least once per week', 'AT_LEAST_ONCE_PER_WEEK'),
});

const HowFrequent = createEnum('LarsOpenBowelsFrequency', {
  MoreThanSevenTimesPerDay: new Answer(
    'More than 7 times per day (24 hours)',
    'MORE_THAN_SEVEN_TIMES_PER_DAY',
    4,
  ),
  FourToSevenTimesPerDay: new Answer(
    '4-7 times per day (24 hours)',
    'FOUR_TO_SEVEN_TIMES_PER_DAY',
    2,
  ),
  OneToThreeTimesPerDay: new Answer('1-3 times per day (24 hours)', 'ONE_TO_THREE_TIMES_PER_DAY'),
  LessThanOncePerDay: new Answer('Less than once per day (24 hours)', 'LESS_THAN_ONCE_PER_DAY', 5),
});

export const larsAssessmentType = defineAssessment({
  key: 'LARS-SCORE',
  name: 'LARS Score',
  description:
    'The Low Anterior Resection Syndrome Score (LARS Score) questionnaire aims to assess your bowel function.',
  frequency: Period.ofWeeks(4),
  shouldBeCompletedAtLeastOnce: true,
  items: () => [
    choice(
      'FlatusControl',
      'HAVE_OCCASIONS_WHERE_CANNOT_CONTROL_FLATUS',
      'Do you ever have occasions when you cannot control your flatus (wind)?',
      HowOften,
      [0, 4, 7],
      'PositiveToNegative',
    ),
    choice(
      'LeakageOfLiquidStool',
      'HAVE_ACCIDENTAL_LEAKAGE_OF_LIQUID_STOOL',
      'Do you ever have any accidental leakage of liquid stool?',
      HowOften,
      [0, 3, 3],
    ),
    choice(
      'OpenBowelsFrequency',
      'OPEN_BOWELS_FREQUENCY',
      'How often do you open your bowels?',
      HowFrequent,
    ),
    choice(
      'ReopenBowelsWithinOneHour',
      'OPEN_BOWELS_AGAIN_WITHIN_ONE_HOUR_OF_LAST_OPENING',
      'Do you ever have to open your bowels again within one hour of the last opening?',
      HowOften,
      [0, 9, 11],
      'PositiveToNegative',
    ),
    choice(
      'UrgeToOpenBowels',
      'HAVE_TO_RUSH_TO_TOILET_DUE_TO_URGE',
      'Do you ever have such a strong urge to open your bowels that you have to rush to the toilet?',
      HowOften,
      [0, 11, 16],
      'PositiveToNegative',
    ),
  ],
  storedEnums: {
    LarsNeverToAtLeastOncePerWeekEnum: HowOften,
    LarsOpenBowelsFrequencyEnum: HowFrequent,
  },
  score: {
    name: 'LARS-SCORE',
    minimum: 0,
    maximum: 42,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOnly',
    bands: createEnum('LarsAssessmentScoreCategory', {
      NoLars: new ScoreCategory('No LARS', 0, 21, 'GREEN'),
      MinorLars: new ScoreCategory('Minor LARS', 21, 30, 'AMBER'),
      MajorLars: new ScoreCategory('Major LARS', 30, 43, 'RED'),
    }),
  },
});
