import { expect, test } from 'vitest';

import { ConcentrationUnit, MassUnit, quantityWords } from '.';

const { GRAM, POUND } = MassUnit;

test.each([
  [75_300, GRAM, '75.3/kg', '75.3 kg', '75.3 kg'],
  [6000, GRAM, '6/kg', '6 kg', '6.00 kg'],
  [102_400, GRAM, '102.4/kg', '102.4 kg', '102 kg'],
  [72_455, GRAM, '72.455/kg', '72.46 kg', '72.5 kg'],
  [160, POUND, '11 st/6 lb', '11st 6lb', '11.4 st'],
  [158.5, POUND, '11 st/5 lb', '11st 4.5lb', '11.3 st'],
  [167.96, POUND, '12 st/0 lb', '12st 0lb', '12.0 st'],
  [0.2, ConcentrationUnit.NANOGRAMS_PER_MILLILITRE, '0.2/ng/mL', '0.2 ng/mL', '0.2 ng/mL'],
])('%d in $1.displayName', (value, unit, badge, chart, today) => {
  const words = quantityWords({ value, unit });
  expect([words.badge.join('/'), words.chart, words.today]).toEqual([badge, chart, today]);
});
