import { createEnum } from '@ql/core/enumerations';
import { defineAssessment } from '@ql/domain/assessments';
import { Answer, choice } from '@ql/domain/questions';

const ProlapseConditionEnum = createEnum('ProlapseCondition', {
  NoProblemsAtAll: new Answer('My prolapse causes me <b>no problems at all</b>', 'NONE', 1),
  VeryMinor: new Answer('My prolapse causes me <b>very minor</b> problems', 'VERY_MINOR', 2),
  Minor: new Answer('My prolapse causes me <b>minor</b> problems', 'MINOR', 3),
  Moderate: new Answer('My prolapse causes me <b>moderate</b> problems', 'MODERATE', 4),
  Severe: new Answer('My prolapse causes me <b>severe</b> problems', 'SEVERE', 5),
  VerySevere: new Answer('My prolapse causes me <b>very severe</b> problems', 'VERY_SEVERE', 6),
});

export const pcqAssessmentType = defineAssessment({
  key: 'PROLAPSE-CONDITION-QUESTIONNAIRE',
  name: 'Prolapse Condition Questionnaire',
  description:
    'This questionnaire helps healthcare professionals to understand how your prolapse affects you at the moment.',
  items: () => [
    choice(
      'ProlapseCondition',
      'CONDITION',
      'Which statement best describes your prolapse at the moment?',
      ProlapseConditionEnum,
      undefined,
      'PositiveToNegative',
    ),
  ],
  storedEnums: { ProlapseConditionEnum },
  score: {
    name: 'SYMPTOM',
    minimum: 1,
    maximum: 6,
    decimalPlacesToRoundScoreTo: 0,
    style: 'ValueOutOfMaximum',
  },
});
