import { Period } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { formatDateTime } from '@ql/core/formatting';
import { MassUnit, type Quantity } from '@ql/domain/measurements';
import { QuantityQuestion } from '@ql/domain/questions';

import { defineMeasurement } from './define-measurement';
import { WeightQuestionView } from './weight-view';

function spellOut({ value, unit }: Quantity): string {
  switch (unit) {
    case MassUnit.GRAM:
      return `${value / 1000}kg (${Math.floor(value / 1000)}kg ${String(value % 1000).padStart(3, '0')}g)`;
    case MassUnit.POUND:
      return `${Math.floor(value / 14)}st ${value % 14}lb (${value}lb)`;
    default:
      throw new IllegalStateError(`Not supported: ${unit.propName}`);
  }
}

export const weight = defineMeasurement({
  key: 'WEIGHT',
  question: new QuantityQuestion(
    'WEIGHT',
    'What is your weight?',
    [
      { unit: MassUnit.GRAM, minimum: 6000, maximum: 399_000 },
      { unit: MassUnit.POUND, minimum: 14, maximum: 867 },
    ],
    2,
  ),
  questionInformation: {
    identifier: 'weighing-information',
    information:
      'To track your weight accurately, always use the same set of scales. Weight can fluctuate throughout the day so it is important to weigh yourself at the same time each day (preferably the morning) and do not wear shoes or any heavy clothing. You can then enter your weight into the app.',
  },
  look: {
    name: 'Weight',
    description:
      'Keeping a record of your weight can help to give your clinicians a better understanding of your health condition.',
    reminderPeriod: Period.ofDays(3),
    followedIn: 'CANCER',
    startsFromLatest: true,
    summarise: (quantity, whenMeasured) =>
      `${spellOut(quantity)},\n\n measured on \n\n${formatDateTime(whenMeasured)}`,
    questionResponseCustomisations: { customViews: new Map([['WEIGHT', WeightQuestionView]]) },
  },
});
