import { Period } from '@ql/core/dates';
import { defineAssessment } from '@ql/domain/assessments';
import { createValidator, item, PointOnScaleQuestion } from '@ql/domain/questions';

import { AttitudinalAssessmentView } from './view';

const rate = (identifier: string, apiKey: string, feeling: string) =>
  item(new PointOnScaleQuestion(identifier, feeling, 0, 10, 1, 'Not at all', 'Very'), apiKey);

export const attitudinalAssessmentType = defineAssessment({
  key: 'ATTITUDINAL',
  name: 'Attitudinal Assessment',
  description:
    'This assessment gauges how effective the treatment provided is for your ongoing condition.',
  frequency: Period.ofWeeks(2),
  items: () => [
    rate('Positive', 'POSITIVE', 'positive'),
    rate('Negative', 'NEGATIVE', 'negative'),
    rate('Optimistic', 'OPTIMISTIC', 'optimistic'),
    rate('FedUp', 'FED_UP', 'fed up'),
    rate('Engaged', 'ENGAGED', 'engaged'),
    rate('Motivated', 'MOTIVATED', 'motivated'),
    rate('Resigned', 'RESIGNED', 'resigned'),
    rate('Tired', 'TIRED', 'tired'),
    rate('InPain', 'IN_PAIN', 'in pain'),
  ],
  validator: createValidator(
    ({ size }) => new Map(size === 0 ? [['Positive', 'Please choose at least one word.']] : []),
  ),
  views: { CustomQuestionFlowView: AttitudinalAssessmentView },
});
