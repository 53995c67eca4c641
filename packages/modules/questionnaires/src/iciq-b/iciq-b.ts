import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  createChoicesFromTsEnum,
  item,
  ManyChoicesMultipleChoiceQuestion,
  optional,
  PlainTextQuestion,
} from '@ql/domain/questions';
import { BristolStoolScaleEnum } from '@ql/frontend/stool-scale';

import { averageOver, dateOfBirth, scale, sex, SexEnum } from '../iciq';

const LessThanOnceToMoreThanTen = createEnum('LessThanOnceToMoreThanTenFrequency', {
  LessThanOnce: new Answer('Less than once', 'LESS_THAN_ONCE'),
  OneToThreeTimes: new Answer('One to three times', 'ONE_TO_THREE_TIMES'),
  ThreeToTenTimes: new Answer('Three to ten times', 'THREE_TO_TEN_TIMES'),
  TenOrMoreTimes: new Answer('Ten or more times', 'TEN_OR_MORE_TIMES'),
});

const NeverToFourOrMore = createEnum('NeverToFourOrMoreFrequency', {
  Never: new Answer('Never', 'NEVER'),
  Once: new Answer('Once', 'ONCE'),
  Twice: new Answer('Twice', 'TWICE'),
  ThreeTimes: new Answer('Three times', 'THREE_TIMES'),
  FourOrMoreTimes: new Answer('Four or more times', 'FOUR_OR_MORE_TIMES'),
});

const NeverToAlways = createEnum('NeverToAlwaysTimeFrequency', {
  Never: new Answer('Never', 'NEVER'),
  Rarely: new Answer('Rarely', 'RARELY'),
  SomeOfTheTime: new Answer('Some of the time', 'SOME_OF_THE_TIME'),
  MostOfTheTime: new Answer('Most of the time', 'MOST_OF_THE_TIME'),
  Always: new Answer('Always', 'ALWAYS'),
  NotApplicable: new Answer('Not applicable', 'NOT_APPLICABLE'),
});

const NeverToSeveralTimesADay = createEnum('NeverToSeveralTimesADayFrequency', {
  Never: new Answer('Never', 'NEVER'),
  LessThanOnceAMonth: new Answer('Less than once a month', 'LESS_THAN_ONCE_A_MONTH'),
  LessThanOnceAWeek: new Answer('Less than once a week', 'LESS_THAN_ONCE_A_WEEK'),
  LessThanOnceADay: new Answer('Less than once a day', 'LESS_THAN_ONCE_A_DAY'),
  AboutOnceADay: new Answer('About once a day', 'ABOUT_ONCE_A_DAY'),
  SeveralTimesADay: new Answer('Several times a day', 'SEVERAL_TIMES_A_DAY'),
});

const NeverToEveryday = createEnum('NeverToEverydayFrequency', {
  Never: new Answer('Never', 'NEVER'),
  LessThanOnceAMonth: new Answer('Less than once a month', 'LESS_THAN_ONCE_A_MONTH'),
  LessThanOnceAWeek: new Answer('Less than once a week', 'LESS_THAN_ONCE_A_WEEK'),
  LessThanOnceADay: new Answer('Less than once a day', 'LESS_THAN_ONCE_A_DAY'),
  Everyday: new Answer('Everyday', 'EVERYDAY'),
});

const applicable = NeverToAlways.values.filter((answer) => answer !== NeverToAlways.NotApplicable);
const neverToAlways = { values: applicable };
const alwaysToNever = { values: applicable.toReversed() };

const { recall, ask, bother, askWithBother } = averageOver('three months');

/** Only these, and how much the bowels interfere with everyday life, make the score. */
const askForQualityOfLife = (
  identifier: string,
  apiKey: string,
  question: string,
  symptom: string,
) => askWithBother(identifier, apiKey, question, neverToAlways, symptom, [0, 1, 2, 3, 4]);

export const iciqBAssessmentType = defineAssessment({
  key: 'ICIQ-B',
  name: 'ICIQ-B',
  description:
    'The ICIQ-B questionnaire helps health care professionals to understand bowel pattern, bowel control and quality of life.',
  items: () => [
    dateOfBirth(),
    sex(),
    ask(
      'OpenBowelsUsual',
      'BOWEL_PATTERN_AVERAGE_24_HOUR_FREQUENCY_USUAL',
      'how many times do you usually open your bowels in 24 hours',
      LessThanOnceToMoreThanTen,
    ),
    ask(
      'OpenBowelsAtWorst',
      'BOWEL_PATTERN_AVERAGE_24_HOUR_FREQUENCY_WORST',
      'how many times do you open your bowels in 24 hours at worst',
      LessThanOnceToMoreThanTen,
    ),
    bother(
      'OpenBowels',
      'BOWEL_PATTERN_AVERAGE_24_HOUR_FREQUENCY',
      'the number of times you open your bowels in 24 hours',
    ),
    ...askWithBother(
      'OpenBowelsNight',
      'BOWEL_PATTERN_NIGHT_TIME_FREQUENCY',
      'how many times do you open your bowels between going to bed and getting up',
      NeverToFourOrMore,
      'having to open your bowels at night',
    ),
    ...askWithBother(
      'RushToToilet',
      'BOWEL_PATTERN_TOILET_URGENCY',
      'how often do you have to rush to the toilet to open your bowels',
      neverToAlways,
      'having to rush to the toilet',
    ),
    ...askWithBother(
      'UseMedication',
      'BOWEL_PATTERN_MEDICATION',
      'how often do you take medicines (tablets or liquids) to stop you opening your bowels',
      NeverToSeveralTimesADay,
      'having to take medicines to stop you opening your bowels',
    ),
    ...askWithBother(
      'Soreness',
      'BOWEL_PATTERN_BACK_PASSAGE_PAIN_OR_SORENESS',
      'how often do you have pain or soreness around your back passage',
      neverToAlways,
      'pain or soreness around your back passage',
    ),
    ...askWithBother(
      'StainingOrPads',
      'BOWEL_CONTROL_UNDERWEAR_STAINING_OR_PAD_USAGE',
      'how often do you stain your underwear, or need to wear pads, because of your bowels',
      NeverToEveryday,
      'staining your underwear or having to wear pads',
    ),
    ...askWithBother(
      'ControlLooseStool',
      'BOWEL_CONTROL_CONTROL_WATERY_OR_LOOSE_STOOL',
      'how often are you able to control watery or loose stool leaking from your back passage',
      alwaysToNever,
      'how well you can control watery or loose stool',
    ),
    ...askWithBother(
      'ControlFormedStool',
      'BOWEL_CONTROL_CONTROL_SOLID_STOOL',
      'how often are you able to control accidental loss of formed or solid stool from your back passage',
      alwaysToNever,
      'how well you can control formed or solid stool',
    ),
    ...askWithBother(
      'ControlWind',
      'BOWEL_CONTROL_CONTROL_WIND',
      'how often are you able to control wind escaping from your back passage',
      alwaysToNever,
      'how well you can control wind',
    ),
    ...askWithBother(
      'ControlMucus',
      'BOWEL_CONTROL_CONTROL_MUCUS',
      'how often are you able to control mucus (discharge) leaking from your back passage',
      alwaysToNever,
      'how well you can control mucus (discharge)',
    ),
    ...askWithBother(
      'HaveAccidents',
      'BOWEL_CONTROL_ACCIDENTS',
      'how often do you have bowel accidents when you feel no need to open your bowels',
      neverToAlways,
      'having bowel accidents without a need to open your bowels',
    ),
    ...askWithBother(
      'UnpredictableAccidents',
      'BOWEL_CONTROL_ACCIDENTS_PREDICTABLE',
      'how often are your bowel accidents or leakages unpredictable',
      neverToAlways,
      'not being able to predict accidents or leakages',
    ),
    item(
      new ManyChoicesMultipleChoiceQuestion(
        'StoolScale',
        recall('which of these pictures look like most of your bowel movements'),
        createChoicesFromTsEnum(BristolStoolScaleEnum),
        'Please check all types that apply',
      ),
      'OTHER_BOWEL_SYMPTOMS_BRISTOL_STOOL_SCALE',
    ),
    bother(
      'StoolScale',
      'OTHER_BOWEL_SYMPTOMS_BRISTOL_STOOL_SCALE',
      'the usual type of your bowel movements',
    ),
    ...askWithBother(
      'Strain',
      'OTHER_BOWEL_SYMPTOMS_STRAINING',
      'how often do you need to strain to open your bowels',
      neverToAlways,
      'having to strain',
    ),
    ...askWithBother(
      'AccidentOnMind',
      'OTHER_BOWEL_SYMPTOMS_POSSIBILITY_OF_ACCIDENT_ON_MIND',
      'how often is the possibility of having a bowel accident on your mind',
      neverToAlways,
      'having the possibility of an accident on your mind',
    ),
    ...askWithBother(
      'SexualActivity',
      'SEXUAL_IMPACT_RESTRICT_SEXUAL_ACTIVITY',
      'how often do you restrict your sexual activities because of your bowels',
      NeverToAlways,
      'restricting your sexual activities',
    ),
    ...askForQualityOfLife(
      'FeelEmbarrassed',
      'QUALITY_OF_LIFE_EMBARRASSED',
      'how often do you feel embarrassed because of your bowels',
      'feeling embarrassed',
    ),
    ...askForQualityOfLife(
      'KnowWhereToiletsAre',
      'QUALITY_OF_LIFE_KNOW_WHERE_TOILETS_ARE',
      'how often do you make sure that you know where toilets are',
      'having to know where toilets are',
    ),
    ...askForQualityOfLife(
      'PlanAccordingToBowels',
      'QUALITY_OF_LIFE_PLAN_AROUND',
      'how often do you make plans according to your bowels',
      'having to make plans according to your bowels',
    ),
    ...askForQualityOfLife(
      'StayAtHome',
      'QUALITY_OF_LIFE_STAY_HOME',
      'how often do you stay at home more than you would like because of your bowels',
      'staying at home more than you would like',
    ),
    item(
      scale('Interfere', 'Overall, how much do your bowels interfere with your everyday life?'),
      'QUALITY_OF_LIFE_EVERYDAY_IMPACT',
    ),
    optional(
      item(
        new PlainTextQuestion(
          'Worries',
          'Do you have any worries about bowel accidents or leakages? Please tell us about them, what may have caused them, and anything else that you would like us to know.',
          1000,
        ),
        'FURTHER_INFORMATION',
      ),
    ),
  ],
  storedEnums: {
    SexEnum,
    BristolStoolScaleEnum,
    LessThanOnceToMoreThanTenFrequencyEnum: LessThanOnceToMoreThanTen,
    NeverToAlwaysTimeFrequencyEnum: NeverToAlways,
    NeverToEverydayFrequencyEnum: NeverToEveryday,
    NeverToFourOrMoreFrequencyEnum: NeverToFourOrMore,
    NeverToSeveralTimesADayFrequencyEnum: NeverToSeveralTimesADay,
  },
  score: {
    name: 'QUALITY-OF-LIFE-SCORE',
    minimum: 0,
    maximum: 26,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
