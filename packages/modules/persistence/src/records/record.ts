import type { ObjectSchema } from '../database/types';
import { latestSchema } from '../schema/latest';

// Methods, so that codecs of every kind of value fit.
interface AnyCodec {
  readonly type: string;
  readonly keepsRows?: boolean;
  store(value: unknown): unknown;
  restore?(stored: unknown, context: unknown): unknown;
}

type AnyFields = Readonly<Record<string, AnyCodec>>;

/** What the codecs take. */
type ValuesOf<Fields extends AnyFields> = {
  readonly [Name in keyof Fields]: Parameters<Fields[Name]['store']>[0];
};

/** What the codecs give back: fields that are only written are not among it. */
type RestoredOf<Fields extends AnyFields> = {
  readonly [
    Name in keyof Fields as undefined extends Fields[Name]['restore'] ? never : Name
  ]: ReturnType<NonNullable<Fields[Name]['restore']>>;
};

type StoredOf<Fields extends AnyFields> = {
  [Name in keyof Fields]: ReturnType<Fields[Name]['store']>;
};

/** What the fields need to be restored, such as the clock. */
type ContextOf<Fields extends AnyFields> =
  NonNullable<Fields[keyof Fields]['restore']> extends (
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

/** The fields for which a row has no value, or none that their codec takes. */
type Unfit<Row, Fields extends AnyFields> = {
  readonly [
    Name in keyof Fields as Name extends keyof Row
      ? Row[Name] extends ValuesOf<Fields>[Name]
        ? never
        : Name
      : Name
  ]: ValuesOf<Fields>[Name];
};

export type ContextArguments<Context> = unknown extends Context ? [] : [context: Context];

export interface RecordType<Domain, Stored, Context> {
  new (): Stored & { toDomainObject(...context: ContextArguments<Context>): Domain };
  readonly schema: ObjectSchema;
  readonly fields: AnyFields;
  /** What the database stores of a value; an absent member is null in it. */
  from(value: Domain): Stored;
  restore(stored: Stored, context: Context): Domain;
}

// Methods, for the same reason.
interface AnyConversion {
  store(value: unknown): object;
  restore(values: unknown, context: unknown, stored: unknown): unknown;
}

export type SchemaName = keyof typeof latestSchema;
type Values = Record<string, unknown>;

function createRecordClass(
  name: SchemaName,
  fields: AnyFields,
  conversion: AnyConversion,
): unknown {
  const codecs = Object.entries(fields);

  return class StoredRecord {
    [field: string]: unknown;

    static readonly schema = latestSchema[name];
    static readonly fields = fields;

    static from(value: unknown) {
      const values: Values = { ...conversion.store(value) };
      const stored: Values = {};
      for (const [field, codec] of codecs) stored[field] = codec.store(values[field]);
      return stored;
    }

    static restore(stored: Values, context: unknown) {
      const values: Values = {};
      for (const [field, codec] of codecs) {
        if (codec.restore) values[field] = codec.restore(stored[field], context);
      }
      return conversion.restore(values, context, stored);
    }

    toDomainObject(context?: unknown) {
      return StoredRecord.restore(this, context);
    }
  };
}

const unchanged: AnyConversion = {
  store: (value: object) => value,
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
  <Fields extends AnyFields, Row extends object>(
    name: SchemaName,
    fields: Fields,
    conversion: {
      store(value: Domain): Row & Unfit<Row, Fields>;
      restore(
        values: RestoredOf<Fields>,
        context: Context & ContextOf<Fields>,
        stored: StoredOf<Fields>,
      ): Domain;
    },
  ) =>
    createRecordClass(name, fields, conversion) as RecordType<
      Domain,
      StoredOf<Fields>,
      Context & ContextOf<Fields>
    >;
