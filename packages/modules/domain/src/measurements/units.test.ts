import { expect, test } from 'vitest';

import { ConcentrationUnit, convertToMeasurementUnit, MassUnit } from '.';

const { KILOGRAM, GRAM, STONE, POUND } = MassUnit;
const { NANOGRAMS_PER_MILLILITRE } = ConcentrationUnit;

test.each([
  [5, POUND, KILOGRAM, 2.26796185],
  [10, STONE, KILOGRAM, 63.5029318],
  [1, STONE, GRAM, 6350.29318],
  [1, STONE, POUND, 14],
  [14, POUND, STONE, 1],
  [1, POUND, STONE, 1 / 14],
  [453.59237, GRAM, POUND, 1],
  [75.3, KILOGRAM, GRAM, 75300],
])('%s %s in %s is exactly %s', (value, from, to, expected) => {
  expect(to.convert({ value, unit: from })).toEqual({ value: expected, unit: to });
});

test('only units of one kind convert, and a quantity in the unit asked for stays itself', () => {
  const quantity = { value: 70, unit: KILOGRAM };
  expect(KILOGRAM.convert(quantity)).toBe(quantity);
  expect(() => NANOGRAMS_PER_MILLILITRE.convert(quantity)).toThrow('Cannot convert to KILOGRAM');
});

test('a unit is found by its stored name', () => {
  expect(convertToMeasurementUnit('NANOGRAMS_PER_MILLILITRE')).toBe(NANOGRAMS_PER_MILLILITRE);
  expect(() => convertToMeasurementUnit('MILLIGRAM')).toThrow(
    "Couldn't convert MILLIGRAM to any MeasurementUnit",
  );
});
