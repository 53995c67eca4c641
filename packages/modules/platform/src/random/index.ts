export * from './random';
export type { Random } from './types';
