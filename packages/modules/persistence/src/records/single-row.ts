import { IllegalStateError } from '@ql/core/errors';

import type { Database, View } from '../database/database';
import type { RecordClass } from '../database/types';

/** The one row of a type that holds a single value for the whole installation. */
export function readSingleRow<Row>(view: View, type: RecordClass<Row>): Row | undefined {
  const rows = view.objects(type);
  if (rows.length > 1) {
    throw new IllegalStateError(`Expected 0 or 1 ${type.schema.name}'s and found ${rows.length}`);
  }
  return rows[0];
}

/** Takes part in a write of the caller's. */
export function replaceSingleRow<Row extends object>(
  database: Database,
  type: RecordClass<Row>,
  values: Partial<Row>,
) {
  database.delete(database.objects(type));
  database.create(type, values);
}

/** Takes part in a write of the caller's. */
export function deleteAll(database: Database, ...types: readonly RecordClass<object>[]) {
  for (const type of types) database.delete(database.objects(type));
}
