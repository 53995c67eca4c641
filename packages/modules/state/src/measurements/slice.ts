import { measurementType, type Measurement, type MeasurementType } from '@ql/domain/measurements';
import { registeredTypes } from '@ql/domain/registries';

import { mapBy, reducer, withEntry } from '../kit';
import { assignmentChanged } from '../products/actions';
import { measuresActions } from './actions';

export interface MeasuresState {
  readonly available: readonly MeasurementType[];
  readonly measurements: ReadonlyMap<string, Measurement>;
}

const initial: MeasuresState = { available: [], measurements: new Map() };

export const measuresReducer = reducer<MeasuresState>(initial, (when) => {
  when(measuresActions.loadMeasurements.success, (slice, measurements) => ({
    ...slice,
    measurements: mapBy(measurements, ({ id }) => id),
  }));
  when(measuresActions.recordMeasurement.success, (slice, measurement) => ({
    ...slice,
    measurements: withEntry(slice.measurements, measurement.id, measurement),
  }));
  when(assignmentChanged, (slice, { options }) => ({
    ...slice,
    available: registeredTypes(options.measures, measurementType),
  }));
});
