import type { ObjectSchema } from '../database/types';
import { latestRealmSchema } from '../schema/latest';

// Methods, so that codecs of every kind of value fit.
interface AnyCodec {
  readonly type: string;
  store(value: unknown): unknown;
  restore(stored: unknown, context: unknown): unknown;
}

type AnyFields = Readonly<Record<string, AnyCodec>>;

type ValuesOf<Fields extends AnyFields> = {
  readonly [Name in keyof Fields]: ReturnType<Fields[Name]['restore']>;
};

type StoredOf<Fields extends AnyFields> = {
  [Name in keyof Fields]: ReturnType<Fields[Name]['store']>;
};

/** What the fields need to be restored, such as the clock. */
type ContextOf<Fields extends AnyFields> = Fields[keyof Fields]['restore'] extends (
  stored: never,
  context: infer Context,
) => unknown
  ? Context
  : unknown;

/** One codec for each member of the domain value, and none besides. */
type FieldsFor<Domain, Fields> = {
  readonly [Name in keyof Required<Domain>]: {
    readonly store: (value: Domain[Name]) => unknown;
    readonly restore: (stored: never, context: never) => Domain[Name];
  };
} & { readonly [Name in Exclude<keyof Fields, keyof Domain>]: never };

type ContextArguments<Context> = unknown extends Context ? [] : [context: Context];

export interface RecordType<Domain, Stored, Context> {
  new (): Stored & { toDomainObject(...context: ContextArguments<Context>): Domain };
  readonly schema: ObjectSchema;
  readonly fields: AnyFields;
  /** What the database stores of a value; an absent member is null in it. */
  createUnmanagedObject(value: Domain): Stored;
  restore(stored: Stored, context: Context): Domain;
}

interface Conversion<Domain, Values, Context> {
  store(value: Domain): Values;
  restore(values: Values, context: Context): Domain;
}

type SchemaName = keyof typeof latestRealmSchema;
type Values = Readonly<Record<string, unknown>>;

function createRecordClass(
  name: SchemaName,
  fields: AnyFields,
  conversion: Conversion<unknown, Values, unknown>,
): unknown {
  const codecs = Object.entries(fields);

  return class StoredRecord {
    [field: string]: unknown;

    static readonly schema = latestRealmSchema[name];
    static readonly fields = fields;

    static createUnmanagedObject(value: unknown): Values {
      const values = conversion.store(value);
      const stored: Record<string, unknown> = {};
      for (const [field, codec] of codecs) stored[field] = codec.store(values[field]);
      return stored;
    }

    static restore(stored: Values, context: unknown) {
      const values: Record<string, unknown> = {};
      for (const [field, codec] of codecs) values[field] = codec.restore(stored[field], context);
      return conversion.restore(values, context);
    }

    toDomainObject(context?: unknown) {
      return StoredRecord.restore(this, context);
    }
  };
}

const unchanged: Conversion<Values, Values, unknown> = {
  store: (value) => value,
  restore: (values) => values,
};

/** The record of a domain value that is a plain object with the same members. */
export const recordOf =
  <Domain extends object>() =>
  <Fields extends AnyFields>(name: SchemaName, fields: Fields & FieldsFor<Domain, Fields>) =>
    createRecordClass(name, fields, unchanged) as RecordType<
      Domain,
      StoredOf<Fields>,
      ContextOf<Fields>
    >;

/** The record of any other domain value: a class, a nested one, or one with fields that are only written. */
export const mapped =
  <Domain, Context = unknown>() =>
  <Fields extends AnyFields>(
    name: SchemaName,
    fields: Fields,
    conversion: Conversion<Domain, ValuesOf<Fields>, Context & ContextOf<Fields>>,
  ) =>
    createRecordClass(name, fields, conversion) as RecordType<
      Domain,
      StoredOf<Fields>,
      Context & ContextOf<Fields>
    >;
