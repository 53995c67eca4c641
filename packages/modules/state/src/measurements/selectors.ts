import type { Measurement, MeasurementType } from '@ql/domain/measurements';
import { createSelector } from 'reselect';

import { groupBy, keepingEqualLists, latestFirst } from '../kit';
import type { RootState } from '../store';

const whenMeasured = (measurement: Measurement) => measurement.whenMeasured;

export const availableMeasuresSelector = (state: RootState) => state.measures.available;
const measurementsMapSelector = (state: RootState) => state.measures.measurements;

/** Of two at the same time the one recorded later comes first. */
export const measurementsLatestFirstSelector = createSelector(
  measurementsMapSelector,
  (measurements) => latestFirst([...measurements.values()].toReversed(), whenMeasured),
);

const measurementsByTypeSelector = createSelector(measurementsLatestFirstSelector, (measurements) =>
  groupBy(measurements, ({ type }) => type),
);

export const measurementsByTypeLatestFirstSelector = createSelector(
  (state: RootState, type: MeasurementType) => measurementsByTypeSelector(state).get(type),
  (measurements = []) => [...measurements],
  keepingEqualLists,
);

/** The unit in which the patient measured last. */
export const measurementUnitToDisplayByTypeSelector = (state: RootState, type: MeasurementType) =>
  measurementsByTypeLatestFirstSelector(state, type)[0]?.quantity.unit;

/** All in that unit. */
export const measurementChartPointsOfTypeOldestFirstSelector = createSelector(
  measurementsByTypeLatestFirstSelector,
  measurementUnitToDisplayByTypeSelector,
  (measurements, unit) =>
    measurements.toReversed().map(({ id, whenMeasured, quantity }) => ({
      id,
      when: whenMeasured.toInstant().toEpochMilli(),
      value: (unit ?? quantity.unit).convert(quantity).value,
    })),
);
