export { closedOnFailure, isDamage } from './connection';
export * from './engine';
export type { Sql, SqlValue } from './types';
