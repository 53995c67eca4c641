import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer } from '@ql/domain/questions';

import { averageOver, dateOfBirth, NeverToAllTheTimeFrequencyEnum, sex, SexEnum } from '../iciq';

const DaytimeUrinationFrequencyEnum = createEnum('DaytimeUrinationFrequency', {
  OneToSix: new Answer('1 to 6 times', 'ONE_TO_SIX_TIMES'),
  SevenToEight: new Answer('7 to 8 times', 'SEVEN_TO_EIGHT_TIMES'),
  NineToTen: new Answer('9 to 10 times', 'NINE_TO_TEN_TIMES'),
  ElevenToTwelve: new Answer('11 to 12 times', 'ELEVEN_TO_TWELVE_TIMES'),
  ThirteenOrMore: new Answer('13 or more times', 'THIRTEEN_OR_MORE_TIMES'),
});

const NighttimeUrinationFrequencyEnum = createEnum('NighttimeUrinationFrequency', {
  None: new Answer('None', 'NONE'),
  One: new Answer('One', 'ONE'),
  Two: new Answer('Two', 'TWO'),
  Three: new Answer('Three', 'THREE'),
  FourOrMore: new Answer('Four or more', 'FOUR_OR_MORE'),
});

const { askWithBother } = averageOver('four weeks');
const points = [0, 1, 2, 3, 4];

export const iciqOabAssessmentType = defineAssessment({
  key: 'ICIQ-OAB',
  name: 'ICIQ-OAB',
  description:
    'The ICIQ-OAB questionnaire evaluates overactive bladder, and how it affects quality of life and the outcome of treatment. It measures the impact of frequency, urgency, urge incontinence and getting up at night to urinate.',
  frequency: Period.ofWeeks(4),
  items: () => [
    dateOfBirth(),
    sex(),
    ...askWithBother(
      'HowOftenUrinateDay',
      'DAY_TIME_FREQUENCY',
      'how often did you pass urine during the day',
      DaytimeUrinationFrequencyEnum,
      'the number of times you pass urine during the day',
      points,
    ),
    ...askWithBother(
      'HowOftenUrinateNight',
      'NIGHT_TIME_FREQUENCY',
      'how many times did you have to get up to urinate during the night',
      NighttimeUrinationFrequencyEnum,
      'getting up at night to urinate',
      points,
    ),
    ...askWithBother(
      'HaveToRushToToilet',
      'TOILET_URGENCY',
      'how often did you have to rush to the toilet to urinate',
      NeverToAllTheTimeFrequencyEnum,
      'having to rush to the toilet',
      points,
    ),
    ...askWithBother(
      'UrineLeaksBeforeReachingToilet',
      'URINE_LEAK',
      'how often did urine leak before you could get to the toilet',
      NeverToAllTheTimeFrequencyEnum,
      'leaking urine before you can get to the toilet',
      points,
    ),
  ],
  storedEnums: {
    SexEnum,
    DaytimeUrinationFrequencyEnum,
    NighttimeUrinationFrequencyEnum,
    NeverToAllTheTimeFrequencyEnum,
  },
  score: {
    name: 'ICIQ-OAB',
    minimum: 0,
    maximum: 16,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
