import type { Measurement } from '@ql/domain/measurements';

import { asyncAction } from '../kit';

export const measuresActions = {
  loadMeasurements: asyncAction<void, readonly Measurement[]>('@@measures/LOAD_MEASUREMENT'),
  recordMeasurement: asyncAction<
    Pick<Measurement, 'quantity' | 'whenMeasured' | 'type'>,
    Measurement
  >('@@measures/RECORD_MEASUREMENT'),
};
