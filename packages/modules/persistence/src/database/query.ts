import { IllegalArgumentError } from '@ql/core/errors';
import type { SqlValue } from '@ql/platform/database';

import { rowOf } from './row';

/** Truth values stand as numbers in SQL, and objects as the id of their row. */
function bound(value: unknown): SqlValue {
  if (value === null || value === undefined) return null;
  if (typeof value === 'boolean') return Number(value);
  if (typeof value === 'string' || typeof value === 'number') return value;
  const row = typeof value === 'object' ? rowOf(value) : undefined;
  if (!row) throw new IllegalArgumentError('A condition needs a plain value or a stored object');
  return row.id;
}

const escaped = (text: unknown) => String(text).replace(/[%_\\]/g, '\\$&');

const operators: Readonly<Record<string, { sql: string; bind: (value: unknown) => SqlValue }>> = {
  is: { sql: 'IS ?', bind: bound },
  notNull: { sql: 'IS NOT ?', bind: () => null },
  from: { sql: '>= ?', bind: bound },
  before: { sql: '< ?', bind: bound },
  in: {
    sql: 'IN (SELECT value FROM json_each(?))',
    bind: (values) => JSON.stringify(Array.isArray(values) ? values.map(bound) : []),
  },
  beginsWith: { sql: "LIKE ? ESCAPE '\\'", bind: (text) => `${escaped(text)}%` },
  contains: { sql: "LIKE ? ESCAPE '\\'", bind: (text) => `%${escaped(text)}%` },
};

function operatorsOf(condition: unknown): [string, unknown][] {
  const isValue = typeof condition !== 'object' || condition === null || rowOf(condition);
  if (isValue) return [['is', condition]];
  return Object.entries(condition).filter(([, value]) => value !== undefined);
}

/** A query of any type. */
export interface Selection {
  readonly where?: object;
  readonly orderBy?: string;
  readonly descending?: boolean;
  readonly limit?: number;
  readonly distinct?: string;
}

/** The statement that reads the rows of a query. */
export function select(table: string, query: Selection, column: (field: string) => string) {
  const conditions: string[] = [];
  const params: SqlValue[] = [];
  for (const [field, wanted] of Object.entries(query.where ?? {})) {
    for (const [name, value] of [wanted].flat().flatMap(operatorsOf)) {
      const operator = operators[name];
      if (!operator) throw new IllegalArgumentError(`There is no condition ${name}`);
      conditions.push(`${column(field)} ${operator.sql}`);
      params.push(operator.bind(value));
    }
  }

  const found = conditions.length > 0 ? ` WHERE ${conditions.join(' AND ')}` : '';
  const first =
    query.distinct &&
    ` WHERE id IN (SELECT min(id) FROM ${table} AS self${found} GROUP BY ${column(query.distinct)})`;
  const direction = query.descending ? 'DESC' : 'ASC';
  const order = query.orderBy ? [column(query.orderBy), 'id'] : ['id'];
  const ordered = order.map((term) => `${term} ${direction}`).join(', ');
  const sql = `SELECT id, doc FROM ${table} AS self${first ?? found} ORDER BY ${ordered} LIMIT ?`;
  return { sql, params: [...params, query.limit ?? -1] };
}
