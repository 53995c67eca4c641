import type { Database } from '../database';
import { schemaConfigurations } from '../schema';

type Values = Readonly<Record<string, unknown>>;

/** By their types. */
export type OldObjects = Readonly<Record<string, readonly Values[]>>;

const plainValues: Values = { string: '', int: 0, double: 0, bool: false };

const isObject = (value: unknown): value is Values => typeof value === 'object' && value !== null;

/** With the fields that must not be missing: what a test doesn't tell doesn't matter there. */
function complete(version: number, typeName: string, values: Values): Values {
  const schemas = schemaConfigurations[version]?.schema.map((type) =>
    'schema' in type ? type.schema : type,
  );
  const schema = schemas?.find(({ name }) => name === typeName);
  const fields = Object.entries(schema?.properties ?? {}).flatMap(([field, property]) => {
    const type = typeof property === 'string' ? property : property.type;
    const value = values[field] ?? plainValues[type];
    if (value === undefined) return [];
    const completeOne = (one: unknown) =>
      isObject(one) ? complete(version, type.replace(/\W+$/, ''), one) : one;
    return [[field, Array.isArray(value) ? value.map(completeOne) : completeOne(value)]];
  });
  return { ...values, ...Object.fromEntries(fields) };
}

/** Stores objects as a former version of the application did. */
export function fill(database: Database, version: number, objects: OldObjects) {
  database.write(() => {
    for (const [type, rows] of Object.entries(objects)) {
      for (const row of rows) database.create<Values>(type, complete(version, type, row), 'update');
    }
  });
}
