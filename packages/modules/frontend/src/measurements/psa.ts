import { formatDateTime } from '@ql/core/formatting';
import { ConcentrationUnit } from '@ql/domain/measurements';
import { QuantityQuestion } from '@ql/domain/questions';

import { defineMeasurement } from './define-measurement';

const information =
  'After a prostatectomy, if your PSA level is 0.2 ng/mL or above you need to contact your clinical team without delay. With any other treatment, please discuss with your clinician what PSA levels to look out for. All PSA tests should be done in the same lab where possible.';

export const psa = defineMeasurement({
  key: 'PROSTATE-SPECIFIC-ANTIGEN',
  question: new QuantityQuestion(
    'PROSTATE_SPECIFIC_ANTIGEN',
    'What is your PSA level?',
    [{ unit: ConcentrationUnit.NANOGRAMS_PER_MILLILITRE, minimum: 0, maximum: 9999.99 }],
    2,
  ),
  questionInformation: {
    identifier: 'PROSTATE_SPECIFIC_ANTIGEN_QUESTION_INFORMATION',
    information,
  },
  look: {
    name: 'PSA level',
    description:
      'Keeping a record of your PSA level can help to give your clinicians a better understanding of your health condition.',
    summarise: ({ value, unit }, whenMeasured) =>
      `${value} ${unit.displayName}\nmeasured on\n${formatDateTime(whenMeasured)}\n\n${information}`,
  },
});
