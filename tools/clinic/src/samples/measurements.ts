/** The types of measurements, with the units in which they are sent. */
export const measurements = {
  WEIGHT: ['GRAM', 'POUND'],
  'PROSTATE-SPECIFIC-ANTIGEN': ['NANOGRAMS_PER_MILLILITRE'],
};
