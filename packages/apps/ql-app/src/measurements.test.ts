import { convertToMeasurementUnit } from '@ql/domain/measurements';
import { expect, test } from 'vitest';

import { measurements } from './measurements';

test('each unit is found again by the name under which it is stored', () => {
  const units = [...measurements.keys()].flatMap(({ question }) =>
    question.expectedUnitConfigs.map(({ unit }) => unit),
  );
  expect(units.map(({ propName }) => convertToMeasurementUnit(propName))).toEqual(units);
});
