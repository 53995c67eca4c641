export * from './analytics';
export type { Analytics, AnalyticsValues } from './types';
