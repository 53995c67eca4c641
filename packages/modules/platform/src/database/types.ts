export type SqlValue = string | number | null;

/** One open database; everything that it does is done when a call returns. A transaction ends with "COMMIT". */
export interface Sql {
  /** The rows that a reading statement gives. */
  all<Row>(sql: string, params?: readonly SqlValue[]): Row[];
  /** Runs a changing statement and gives the id of the last row that was inserted. */
  run(sql: string, params?: readonly SqlValue[]): number;
  /** Runs statements that have no values, with semicolons between them. */
  define(sql: string): void;
  close(): void;
}
