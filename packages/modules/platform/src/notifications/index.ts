export * from './notifications';
export type * from './types';
