import type { Measurement } from '@ql/domain/measurements';

import { asyncAction, type Extent, type Read } from '../kit';

export const measuresActions = {
  loadMeasurements: asyncAction<Extent, Read<Measurement>>('@@measures/LOAD_MEASUREMENT'),
  recordMeasurement: asyncAction<
    Pick<Measurement, 'quantity' | 'whenMeasured' | 'type'>,
    Measurement
  >('@@measures/RECORD_MEASUREMENT'),
};
