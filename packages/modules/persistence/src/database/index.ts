export * from './database';
export * from './migration';
export * from './open';
export type * from './types';
