export * from './engine';
export type { Sql, SqlValue } from './types';
