import type { RootState } from '../store';

export const availableChartsSelector = (state: RootState) => state.chartsFrontend.available;
