import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import type { ChartCategory } from '@ql/domain/charts';
import { quantityWords, type MeasurementType } from '@ql/domain/measurements';
import type { AvailableChart } from '@ql/state/charts';
import {
  measurementChartPointsSelector,
  measurementRecords,
  measurementUnitToDisplayByTypeSelector,
} from '@ql/state/measurements';

import { currentState, describePoint } from '../charts/current-state';
import { measurementLook } from './registry';

export const measurementChartCategory: ChartCategory = {
  id: 'measurements',
  name: 'Measurements',
  order: 2,
};

/** Everything in the unit in which the patient measured last. */
export function createMeasurementChart(type: MeasurementType): AvailableChart {
  const getPoints = () => measurementChartPointsSelector(currentState(), type);
  const inUnit = (value: number) => {
    const unit = measurementUnitToDisplayByTypeSelector(currentState(), type);
    // A logout empties the chart while it is still on the screen.
    return unit ? quantityWords({ value, unit }).chart : '';
  };
  return {
    id: type.key,
    name: measurementLook(type).name,
    category: measurementChartCategory,
    records: measurementRecords,
    yAxis: { range: { type: 'dynamic' }, labelFormatter: inUnit },
    seriesAreaGradient: getGlobalContainer().get(FRONTEND_TYPES.Theme).measures
      .chartSeriesAreaGradient,
    getPoints,
    hasPoints: () => getPoints().length > 0,
    getTooltip: (point) => describePoint(point, inUnit(point.value)),
    forceRerenderSelector: (state) => measurementChartPointsSelector(state, type),
  };
}
