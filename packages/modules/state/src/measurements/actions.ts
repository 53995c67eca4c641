import type { Measurement, MeasurementType } from '@ql/domain/measurements';

import { action, asyncAction } from '../kit';

export const measuresActions = {
  loadMeasurements: asyncAction<void, readonly Measurement[]>('@@measures/LOAD_MEASUREMENT'),
  recordMeasurement: asyncAction<
    Pick<Measurement, 'quantity' | 'whenMeasured' | 'type'>,
    Measurement
  >('@@measures/RECORD_MEASUREMENT'),
  reset: action('@@measures/RESET'),
  availabilityChanged: action<readonly MeasurementType[]>('@@measures/AVAILABILITY_CHANGED'),
};
