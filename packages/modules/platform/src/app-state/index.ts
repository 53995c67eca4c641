export * from './app-state';
export type { AppState } from './types';
