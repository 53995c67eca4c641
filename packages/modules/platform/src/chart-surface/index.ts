export * from './chart-surface';
export type { ChartSurfaceInputs } from './types';
