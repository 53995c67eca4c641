export * from './splash';
export type { Splash } from './types';
