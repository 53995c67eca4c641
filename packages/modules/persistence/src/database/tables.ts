import type { ObjectSchema } from './types';

/** The statement that makes the table of a type. A type that comes back finds its old one. */
export const createTable = (prefix: string, type: string) =>
  `CREATE TABLE IF NOT EXISTS ${prefix}"${type}" (id INTEGER PRIMARY KEY AUTOINCREMENT, doc TEXT NOT NULL)`;

export const valueOf = (field: string) => `doc->>'$.${field}'`;

/** The statements that make the indexes of a type, by the names of the indexes. */
export function indexesOf(prefix: string, schema: ObjectSchema): Map<string, string> {
  const { name: type, primaryKey, properties } = schema;
  const indexes = new Map<string, string>();

  function add(kind: string, name: string, fields: readonly string[]) {
    const index = `${prefix}"${type}.${name}"`;
    const values = fields.map(valueOf).join(', ');
    indexes.set(index, `CREATE ${kind} IF NOT EXISTS ${index} ON "${type}" (${values})`);
  }

  const key = primaryKey ? [primaryKey] : [];
  if (primaryKey) add('UNIQUE INDEX', 'key', key);
  for (const [field, property] of Object.entries(properties)) {
    // With the key behind the value, the first of thousands of rows with that value is found at once.
    if (typeof property !== 'string' && property.indexed) add('INDEX', field, [field, ...key]);
  }
  return indexes;
}
