import type { ChartCategory } from '@ql/domain/charts';

import type { RootState } from '../store';

export const availableChartsSelector = (state: RootState) => state.chartsFrontend.available;

export const availableChartSelector = (state: RootState, { id }: ChartCategory, chartId: string) =>
  availableChartsSelector(state)
    .get(id)
    ?.find((chart) => chart.id === chartId);
