export * from './actions';
export type { ExerciseSessionDailySummary } from './daily-summary';
export * from './selectors';
export * from './slice';
