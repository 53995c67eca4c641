import { Period } from '@ql/core/dates';
import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice, createValidator, unanswered } from '@ql/domain/questions';

const CovidRecovery = createEnum('CovidRecovery', {
  CannotDoAny: new Answer(
    'I cannot do <b>any</b> of my normal activities from before Covid',
    'CANNOT_DO_ANY',
    1,
  ),
  AFew: new Answer(
    'I can do <b>a few</b> of my normal activities from before Covid',
    'CAN_DO_A_FEW',
    2,
  ),
  Half: new Answer(
    'I can do <b>about half</b> of my normal activities from before Covid',
    'CAN_DO_ABOUT_HALF',
    3,
  ),
  Most: new Answer(
    'I can do <b>most</b> of my normal activities from before Covid',
    'CAN_DO_MOST',
    4,
  ),
  All: new Answer('I can do <b>all</b> of my normal activities from before Covid', 'CAN_DO_ALL', 5),
});

export const covidRecoveryAssessmentType = defineAssessment({
  key: 'MORVA-WXL-COVID-RECOVERY-QUESTIONNAIRE',
  name: 'Covid Recovery',
  description: 'This weekly check lets your healthcare team know how well you are getting on.',
  frequency: Period.ofWeeks(1),
  items: () => [
    choice(
      'HowManyNormalActivitesCanYouDo',
      'HOW_MANY_NORMAL_ACTIVTIES_CAN_YOU_DO',
      'Which of these best describes how you are getting on?\n\nPlease answer for the <b>last week</b>.',
      CovidRecovery,
      undefined,
      'NegativeToPositive',
    ),
  ],
  storedEnums: { CovidRecoveryEnum: CovidRecovery },
  validator: createValidator((responses) =>
    unanswered(responses, [['HowManyNormalActivitesCanYouDo', 'The question was not answered']]),
  ),
  score: {
    name: 'RECOVERY_TO_NORMAL_ACTIVITY',
    minimum: 1,
    maximum: 5,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
