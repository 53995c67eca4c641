import { measurementType, type Measurement, type MeasurementType } from '@ql/domain/measurements';
import { registeredTypes } from '@ql/domain/registries';

import { nothingRead, reducer, withRead, withRecord, type Records } from '../kit';
import { assignmentChanged } from '../products/actions';
import { measuresActions } from './actions';

export interface MeasuresState {
  readonly available: readonly MeasurementType[];
  readonly measurements: Records<Measurement>;
}

const initial: MeasuresState = { available: [], measurements: nothingRead };

export const measuresReducer = reducer<MeasuresState>(initial, (when) => {
  when(measuresActions.loadMeasurements.success, (slice, read) => ({
    ...slice,
    measurements: withRead(slice.measurements, read),
  }));
  when(measuresActions.recordMeasurement.success, (slice, measurement) => ({
    ...slice,
    measurements: withRecord(slice.measurements, measurement),
  }));
  when(assignmentChanged, (slice, { options }) => ({
    ...slice,
    available: registeredTypes(options.measures, measurementType),
  }));
});
