import type { Measurement, MeasurementType } from '@ql/domain/measurements';
import { createSelector } from 'reselect';

import { groupBy, keepingEqualLists, latestFirst } from '../kit';
import type { RootState } from '../store';

const whenMeasured = (measurement: Measurement) => measurement.whenMeasured;

export const availableMeasuresSelector = (state: RootState) => state.measures.available;
export const measurementsMapSelector = (state: RootState) => state.measures.measurements;

/** Of two at the same time the one recorded later comes first. */
export const measurementsLatestFirstSelector = createSelector(
  measurementsMapSelector,
  (measurements) => latestFirst([...measurements.values()].toReversed(), whenMeasured),
);

const measurementsByTypeSelector = createSelector(measurementsMapSelector, (measurements) =>
  groupBy([...measurements.values()], ({ type }) => type),
);

export const measurementsByTypeLatestFirstSelector = createSelector(
  (state: RootState, type: MeasurementType) => measurementsByTypeSelector(state).get(type),
  (measurements = []) => latestFirst(measurements, whenMeasured),
  keepingEqualLists,
);

export const mostThreeRecentMeasurementsByTypeOldestFirstSelector = createSelector(
  measurementsByTypeLatestFirstSelector,
  (measurements) => measurements.slice(0, 3).toReversed(),
);

/** The unit in which the patient measured last. */
export const measurementUnitToDisplayByTypeSelector = (state: RootState, type: MeasurementType) =>
  measurementsByTypeLatestFirstSelector(state, type)[0]?.quantity.unit;
