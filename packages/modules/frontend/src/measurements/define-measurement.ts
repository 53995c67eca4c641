import { lowercaseExcludingAcronyms } from '@ql/core/formatting';
import type { MeasurementType } from '@ql/domain/measurements';
import { createValidator, pastMoment, unanswered } from '@ql/domain/questions';

import type { MeasurementLook } from './registry';

export const whenMeasuredQuestion = pastMoment(
  'WHEN-MEASURED',
  'When did you take this measurement?',
);

type Definition = Omit<MeasurementType, 'questionResponsesValidator'> & {
  readonly look: MeasurementLook;
};

export function defineMeasurement({ look, ...asked }: Definition) {
  const subject = `your ${lowercaseExcludingAcronyms(look.name)}`;
  const type: MeasurementType = {
    ...asked,
    questionResponsesValidator: createValidator((responses) =>
      unanswered(responses, [
        [whenMeasuredQuestion.identifier, `Please record when you measured ${subject}`],
        [asked.question.identifier, `Please record ${subject}`],
      ]),
    ),
  };
  return { type, look };
}
