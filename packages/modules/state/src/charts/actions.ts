import type { Chart, ChartCategory } from '@ql/domain/charts';

import { action, type RecordKind } from '../kit';
import type { RootState } from '../store';

export interface AvailableChart extends Chart<RootState> {
  /** What its points are made of. */
  readonly records: RecordKind<RootState>;
}

export interface ChartsOfCategory {
  readonly category: ChartCategory;
  readonly charts: readonly AvailableChart[];
}

export const chartsFrontendActions = {
  availabilityChanged: action<ChartsOfCategory>('@@charts-frontend/AVAILABILITY_CHANGED'),
};
