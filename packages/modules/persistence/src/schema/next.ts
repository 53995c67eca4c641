import { throwIfUndefined } from '@ql/core/errors';

import type { ObjectSchema, Property } from '../database/types';

/** The object types of one version. */
export type SchemaMap<Key extends string = string> = Readonly<Record<Key, ObjectSchema>>;

interface Edit {
  readonly primaryKey?: string;
  readonly embedded?: boolean;
  /** New fields, and new types of old ones. */
  readonly add?: Readonly<Record<string, Property>>;
  readonly remove?: readonly string[];
}

type Removed<Changes> = {
  [K in keyof Changes]: Changes[K] extends null ? K : never;
}[keyof Changes];

function edited(schema: ObjectSchema, { add, remove, ...rest }: Edit): ObjectSchema {
  const kept = Object.entries(schema.properties).filter(([name]) => !remove?.includes(name));
  return { ...schema, ...rest, properties: { ...Object.fromEntries(kept), ...add } };
}

/** The next version of a schema: types that are new, changed or, with null, gone. The others stay the same objects. */
export function next<
  Key extends string,
  Changes extends Readonly<Record<string, ObjectSchema | Edit | null>>,
>(
  before: SchemaMap<Key>,
  changes: Changes & { readonly [K in Exclude<keyof Changes, Key>]: ObjectSchema },
): SchemaMap<Exclude<Key | (keyof Changes & string), Removed<Changes>>> {
  const after: Record<string, ObjectSchema> = { ...before };
  for (const [key, change] of Object.entries<ObjectSchema | Edit | null>(changes)) {
    if (!change) delete after[key];
    else after[key] = 'name' in change ? change : edited(throwIfUndefined(after[key]), change);
  }
  return after as SchemaMap<Exclude<Key | (keyof Changes & string), Removed<Changes>>>;
}
