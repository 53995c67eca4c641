import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import {
  Answer,
  answerTo,
  createChoicesFromTsEnum,
  createValidator,
  item,
  ManyChoicesMultipleChoiceQuestion,
  requireAnswers,
} from '@ql/domain/questions';

import { averageOver, dateOfBirth, scale, sex, SexEnum } from '../iciq';

const UrineLeakTimeFrequencyEnum = createEnum('UrineLeakTimeFrequency', {
  Never: new Answer('Never', 'NEVER', 0),
  AboutOnceAWeekOrLessOften: new Answer('About once a week or less often', 'ONCE_PER_WEEK', 1),
  TwoOrThreeTimesAWeek: new Answer('Two or three times a week', 'TWO_THREE_PER_WEEK', 2),
  AboutOnceADay: new Answer('About once a day', 'ONCE_PER_DAY', 3),
  SeveralTimesADay: new Answer('Several times a day', 'SEVERAL_PER_DAY', 4),
  AllTheTime: new Answer('All the time', 'ALL_THE_TIME', 5),
});

const UrineLeakAmountEnum = createEnum('UrineLeakAmount', {
  None: new Answer('None', 'NONE', 0),
  ASmallAmount: new Answer('A small amount', 'SMALL', 2),
  AModerateAmount: new Answer('A moderate amount', 'MODERATE', 4),
  ALargeAmount: new Answer('A large amount', 'LARGE', 6),
});

const WhenDoesUrineLeakEnum = createEnum('WhenDoesUrineLeak', {
  Never: new Answer('Never – urine does not leak', 'NEVER'),
  LeaksBeforeYouCanGetToTheToilet: new Answer('Before I can get to the toilet', 'BEFORE_TOILET'),
  LeaksWhenCoughOrSneeze: new Answer('When I cough or sneeze', 'COUGH_SNEEZE'),
  LeaksWhenAsleep: new Answer('When I am asleep', 'ASLEEP'),
  LeaksWhenActive: new Answer('When I am physically active or exercising', 'ACTIVE_EXERCISING'),
  LeaksWhenFinishedUrinating: new Answer(
    'When I have finished urinating and am dressed',
    'DRESSED_AFTER_URINATING',
  ),
  LeaksNoObviousReason: new Answer('For no obvious reason', 'NO_REASON'),
  LeaksAllTheTime: new Answer('All the time', 'ALWAYS'),
});

const { recall, ask } = averageOver('four weeks');

const situationsQuestion = new ManyChoicesMultipleChoiceQuestion(
  'WhenDoesUrineLeak',
  recall('when does urine leak'),
  createChoicesFromTsEnum(WhenDoesUrineLeakEnum),
);

const required = requireAnswers([
  'DateOfBirth',
  'Sex',
  'OftenLeakUrine',
  'UrineLeakAmount',
  'LeakingUrineInterfere',
]);

export const iciqUiShortAssessmentType = defineAssessment({
  key: 'ICIQ-UI-SHORT',
  name: 'ICIQ-UI Short',
  description:
    'The ICIQ-UI Short Form is a brief measure of how symptoms of incontinence affect quality of life, and of the outcome of treatment.',
  items: () => [
    dateOfBirth(),
    sex(),
    ask('OftenLeakUrine', 'FREQUENCY', 'how often do you leak urine', UrineLeakTimeFrequencyEnum),
    ask(
      'UrineLeakAmount',
      'QUANTITY',
      'we would like to know how much urine you think leaks. How much urine do you usually leak, whether you wear protection or not',
      UrineLeakAmountEnum,
    ),
    item(
      scale(
        'LeakingUrineInterfere',
        recall('how much does leaking urine interfere with your everyday life'),
      ),
      'IMPACT',
    ),
    item(situationsQuestion, 'WHEN'),
  ],
  storedEnums: {
    SexEnum,
    UrineLeakTimeFrequencyEnum,
    UrineLeakAmountEnum,
    WhenDoesUrineLeakEnum,
  },
  validator: createValidator((responses) => {
    const errors = new Map(required.getErrors(responses));
    const situations = answerTo(responses, situationsQuestion) ?? [];
    const { Never } = WhenDoesUrineLeakEnum;
    if (situations.length > 1 && situations.includes(Never)) {
      errors.set(
        situationsQuestion.identifier,
        `Please select either '${Never.description}' or any number of the other answers.`,
      );
    }
    return errors;
  }),
  score: {
    name: 'ICIQ-UIScore',
    minimum: 0,
    maximum: 21,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
