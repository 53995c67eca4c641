import type { Chart, ChartCategory } from '@ql/domain/charts';

import { action } from '../kit';
import type { RootState } from '../store';

export type AvailableChart = Chart<RootState>;

export interface ChartsOfCategory {
  readonly category: ChartCategory;
  readonly charts: readonly AvailableChart[];
}

export const chartsFrontendActions = {
  availabilityChanged: action<ChartsOfCategory>('@@charts-frontend/AVAILABILITY_CHANGED'),
};
