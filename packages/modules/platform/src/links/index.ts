export * from './links';
export type { Links } from './types';
