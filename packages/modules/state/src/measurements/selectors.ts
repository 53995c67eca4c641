import type { Measurement, MeasurementType } from '@ql/domain/measurements';
import { createSelector } from 'reselect';

import { groupBy, keepingEqualLists, latestFirst, type RecordKind } from '../kit';
import type { RootState } from '../store';
import { measuresActions } from './actions';

const whenMeasured = (measurement: Measurement) => measurement.whenMeasured;

export const availableMeasuresSelector = (state: RootState) => state.measures.available;

/** The latest first. Of two at the same time the one recorded later comes first. */
const measurementsSelector = createSelector(
  (state: RootState) => state.measures.measurements.byId,
  (measurements) => latestFirst([...measurements.values()].toReversed(), whenMeasured),
);

export const measurementRecords: RecordKind<RootState, Measurement> = {
  recordsIn: ({ measures }) => measures.measurements,
  load: measuresActions.loadMeasurements,
  listIn: measurementsSelector,
};

const measurementsByTypeSelector = createSelector(measurementsSelector, (measurements) =>
  groupBy(measurements, ({ type }) => type),
);

export const measurementsOfTypeSelector = createSelector(
  (state: RootState, type: MeasurementType) => measurementsByTypeSelector(state).get(type),
  (measurements = []) => [...measurements],
  keepingEqualLists,
);

/** The unit in which the patient measured last. */
export const measurementUnitToDisplayByTypeSelector = (state: RootState, type: MeasurementType) =>
  measurementsOfTypeSelector(state, type)[0]?.quantity.unit;

/** All in that unit, the oldest first. */
export const measurementChartPointsSelector = createSelector(
  measurementsOfTypeSelector,
  measurementUnitToDisplayByTypeSelector,
  (measurements, unit) =>
    measurements.toReversed().map(({ id, whenMeasured, quantity }) => ({
      id,
      when: whenMeasured.toInstant().toEpochMilli(),
      value: (unit ?? quantity.unit).convert(quantity).value,
    })),
);
