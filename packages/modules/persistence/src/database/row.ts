/** Where an object that was read is stored. A copy made by spreading is a new object without a row. */
export interface Row {
  readonly type: string;
  readonly id: number;
}

const ROW = Symbol('row');

interface MayHaveRow {
  readonly [ROW]?: Row;
}

export function rowOf(object: object): Row | undefined {
  const stored: MayHaveRow = object;
  return stored[ROW];
}

export function withRow<T extends object>(object: T, row: Row): T {
  return Object.defineProperty(object, ROW, { value: row });
}
