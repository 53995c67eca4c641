import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  createChoicesFromTsEnum,
  item,
  MultipleChoiceQuestion,
  type Enumeration,
} from '@ql/domain/questions';

const KeptFromGettingAsMuchDone = createEnum('KeptFromGettingAsMuchDoneEnumValue', {
  AllOfTheTime: new Answer('All of the time', 'ALL_OF_THE_TIME', 1),
  MostOfTheTime: new Answer('Most of the time', 'MOST_OF_THE_TIME', 2),
  SomeOfTheTime: new Answer('Some of the time', 'SOME_OF_THE_TIME', 3),
  ALittleOfTheTime: new Answer('A little of the time', 'A_LITTLE_OF_THE_TIME', 4),
  NoneOfTheTime: new Answer('None of the time', 'NONE_OF_THE_TIME', 5),
});

const ShortnessOfBreath = createEnum('ShortnessOfBreathEnumValue', {
  MoreThanOnceADay: new Answer('More than once a day', 'MORE_THAN_ONCE_A_DAY', 1),
  OnceADay: new Answer('Once a day', 'ONCE_A_DAY', 2),
  ThreeToSixTimesAWeek: new Answer('3 to 6 times a week', 'THREE_TO_SIX_TIMES_A_WEEK', 3),
  OnceOrTwiceAWeek: new Answer('Once or twice a week', 'ONCE_OR_TWICE_A_WEEK', 4),
  NotAtAll: new Answer('Not at all', 'NOT_AT_ALL', 5),
});

const WokenUpAtNightOrEarlierThanUsual = createEnum('WokenUpAtNightOrEarlierThanUsualEnumValue', {
  FourOrMoreNightsAWeek: new Answer('4 or more nights a week', 'FOUR_OR_MORE_NIGHTS_A_WEEK', 1),
  TwoOrThreeNightsAWeek: new Answer('2 or 3 nights a week', 'TWO_TO_THREE_NIGHTS_A_WEEK', 2),
  OnceAWeek: new Answer('Once a week', 'ONCE_A_WEEK', 3),
  OnceOrTwice: new Answer('Once or twice', 'ONCE_OR_TWICE', 4),
  NotAtAll: new Answer('Not at all', 'NOT_AT_ALL', 5),
});

const UsedRescueInhaler = createEnum('UsedRescueInhalerEnumValue', {
  ThreeOrMoreTimesPerDay: new Answer('3 or more times per day', 'THREE_OR_MORE_TIMES_PER_DAY', 1),
  OnceOrTwicePerDay: new Answer('Once or twice per day', 'ONCE_OR_TWICE_PER_DAY', 2),
  TwoOrThreeTimesPerWeek: new Answer('2 or 3 times per week', 'TWO_OR_THREE_TIMES_A_WEEK', 3),
  OnceAWeekOrLess: new Answer('Once a week or less', 'ONCE_A_WEEK_OR_LESS', 4),
  NotAtAll: new Answer('Not at all', 'NOT_AT_ALL', 5),
});

const AsthmaControl = createEnum('AsthmaControlEnumValue', {
  NotControlledAtAll: new Answer('Not controlled at all', 'NOT_CONTROLLED_AT_ALL', 1),
  PoorlyControlled: new Answer('Poorly controlled', 'POORLY_CONTROLLED', 2),
  SomewhatControlled: new Answer('Somewhat controlled', 'SOMEWHAT_CONTROLLED', 3),
  WellControlled: new Answer('Well controlled', 'WELL_CONTROLLED', 4),
  CompletelyControlled: new Answer('Completely controlled', 'COMPLETELY_CONTROLLED', 5),
});

const ask = (identifier: string, apiKey: string, text: string, answers: Enumeration) =>
  item(
    new MultipleChoiceQuestion(
      identifier,
      `During the past 4 weeks, ${text}`,
      createChoicesFromTsEnum(answers),
      'NegativeToPositive',
      'Please choose the answer that best applies to you.',
    ),
    apiKey,
  );

export const actAssessmentType = defineAssessment({
  key: 'ASTHMA-CONTROL-TEST',
  name: 'Asthma Control Test',
  description:
    'This test can help you and your healthcare provider to find out whether your asthma symptoms are well controlled.',
  frequency: Period.ofWeeks(4),
  shouldBeCompletedAtLeastOnce: true,
  items: () => [
    ask(
      'KeptFromGettingAsMuchDone',
      'KEPT_FROM_GETTING_AS_MUCH_DONE_AT_WORK_SCHOOL_OR_HOME',
      'how much of the time did your asthma keep you from getting as much done at work, school or home?',
      KeptFromGettingAsMuchDone,
    ),
    ask(
      'ShortnessOfBreath',
      'SHORTNESS_OF_BREATH',
      'how often were you short of breath?',
      ShortnessOfBreath,
    ),
    ask(
      'WokenUpAtNightOrEarlierThanUsual',
      'WOKEN_UP_AT_NIGHT_BY_SYMPTOMS',
      'how often did your asthma symptoms (wheezing, coughing, shortness of breath, chest tightness or pain) wake you up at night, or earlier than usual in the morning?',
      WokenUpAtNightOrEarlierThanUsual,
    ),
    ask(
      'UsedRescueInhaler',
      'USED_RESCUE_INHALER_OR_NEBULISER_MEDICATION',
      'how often did you use your rescue inhaler or nebuliser medication (such as salbutamol)?',
      UsedRescueInhaler,
    ),
    ask('AsthmaControl', 'ASTHMA_CONTROL', 'how well was your asthma controlled?', AsthmaControl),
    {
      identifier: 'AsthmaWarning',
      information:
        'Your asthma symptoms may not be as well controlled as they could be. A score of 15 or less may mean that your asthma is very poorly controlled.\n\nWhatever your score, please keep talking to your healthcare provider.',
    },
  ],
  storedEnums: {
    KeptFromGettingAsMuchDoneEnum: KeptFromGettingAsMuchDone,
    ShortnessOfBreathEnum: ShortnessOfBreath,
    WokenUpAtNightOrEarlierThanUsualEnum: WokenUpAtNightOrEarlierThanUsual,
    UsedRescueInhalerEnum: UsedRescueInhaler,
    AsthmaControlEnum: AsthmaControl,
  },
  score: {
    name: 'ASTHMA_CONTROL_TEST',
    minimum: 5,
    maximum: 25,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
