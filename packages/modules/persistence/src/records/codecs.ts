import {
  DayOfWeek,
  LocalDate,
  LocalTime,
  parseLocalDateTime,
  parseTime,
  Period,
  type ZonedDateTime,
} from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import { ifReadable, readable } from '@ql/core/reporting';

/** How one field is kept. Some values need a context to be restored, such as the clock. */
export interface Codec<Value, Stored, Context = unknown> {
  readonly type: string;
  readonly store: (value: Value) => Stored;
  readonly restore: (stored: Stored, context: Context) => Value;
}

function asIs<Value>(type: string): Codec<Value, Value> {
  return { type, store: (value) => value, restore: (stored) => stored };
}

export const text = asIs<string>('string');
export const int = asIs<number>('int');
export const double = asIs<number>('double');
export const float = asIs<number>('float');
export const bool = asIs<boolean>('bool');

/** One of several texts. Also one that is no longer among them comes back. */
export const textOf = <Text extends string>() => asIs<Text>('string');

/** The name of a member; any other is refused. */
export function nameIn<Name extends string>(
  members: Readonly<Record<Name, Name>>,
): Codec<Name, string> {
  const isName = (stored: string): stored is Name => stored in members;
  return {
    type: 'string',
    store: (name) => name,
    restore(stored) {
      if (isName(stored)) return stored;
      throw new IllegalArgumentError(`${stored} is not among ${Object.keys(members).join(', ')}`);
    },
  };
}

function asText<Value extends { toString(): string }>(
  parse: (stored: string) => Value,
): Codec<Value, string> {
  return { type: 'string', store: (value) => value.toString(), restore: parse };
}

export const zonedDateTime: Codec<ZonedDateTime, string> = asText(parseTime);
export const localDate = asText((stored) => LocalDate.parse(stored));
export const localTime = asText((stored) => LocalTime.parse(stored));
export const localDateTime = asText(parseLocalDateTime);
export const period = asText((stored) => Period.parse(stored));
export const dayOfWeek = asText((stored) => DayOfWeek.valueOf(stored));

/** Values that this application wrote itself: they come back unchecked. */
export function json<Value>(): Codec<Value, string> {
  return {
    type: 'string',
    store: (value) => JSON.stringify(value),
    restore: (stored) => JSON.parse(stored),
  };
}

/** One of the types that a feature has registered. */
export function registered<Type extends { readonly key: string }>(
  find: (key: string) => Type,
): Codec<Type, string> {
  return { type: 'string', store: ({ key }) => key, restore: (key) => find(key) };
}

interface WrittenCodec<Value, Stored> {
  readonly type: string;
  readonly store: (value: Value) => Stored;
  readonly restore?: undefined;
}

/** What the database needs for itself: the domain value has no such member. */
export const onlyWritten = <Value, Stored>({
  type,
  store,
}: Codec<Value, Stored>): WrittenCodec<Value, Stored> => ({ type, store });

/** The form in which queries sort and filter times, whatever their zones. */
export const epochMillis: WrittenCodec<ZonedDateTime, number> = {
  type: 'int',
  store: (when) => when.toInstant().toEpochMilli(),
};

// The four kinds of absent. A linked record's type is known only once all classes are loaded, hence the getters.

function nullable<Value, Stored, Context>(
  codec: Codec<Value, Stored, Context>,
  isKept: (value: Value) => boolean,
  isPresent: (stored: Stored) => boolean = () => true,
): Codec<Value | undefined, Stored | null, Context> {
  return {
    get type() {
      return `${codec.type}?`;
    },
    store: (value) => (value !== undefined && isKept(value) ? codec.store(value) : null),
    restore: (stored, context) =>
      stored !== null && isPresent(stored) ? codec.restore(stored, context) : undefined,
  };
}

export const optional = <Value, Stored, Context>(codec: Codec<Value, Stored, Context>) =>
  nullable(codec, () => true);

/** An empty text counts as absent, too. */
export const filled = <Value, Context>(codec: Codec<Value, string, Context>) =>
  nullable(
    codec,
    (value) => value !== '',
    (stored) => stored !== '',
  );

export const trimmed = nullable(
  { ...text, store: (value: string) => value.trim() },
  (value) => value.trim() !== '',
);

export const nonZero = (codec: Codec<number, number>) => nullable(codec, (value) => value !== 0);

export function list<Value, Stored, Context>(
  codec: Codec<Value, Stored, Context>,
): Codec<readonly Value[], Stored[], Context> {
  return {
    get type() {
      return `${codec.type}[]`;
    },
    store: (values) => values.map(codec.store),
    restore: (stored, context) => stored.map((one) => codec.restore(one, context)),
  };
}

/** What can't be read counts as absent: the rest of the record stands without it. */
export function absentIfDamaged<Value, Stored, Context>(codec: Codec<Value, Stored, Context>) {
  return {
    get type() {
      return codec.type;
    },
    store: codec.store,
    restore: (stored: Stored, context: Context): Value | undefined =>
      ifReadable(stored, (one) => codec.restore(one, context)),
  };
}

/**
 * A list of entries that stand for themselves: one that can't be read hides no other, and is reported once. Writing
 * the list takes none away, so what could not be read stays stored: whoever removes an entry deletes its row.
 */
export function readableList<Value, Stored, Context>(
  codec: Codec<Value, Stored, Context>,
): Codec<readonly Value[], Stored[], Context> & { readonly keepsRows: true } {
  const strict = list(codec);
  return {
    get type() {
      return strict.type;
    },
    keepsRows: true,
    store: strict.store,
    restore: (stored, context) => readable(stored, (one) => codec.restore(one, context)),
  };
}

interface LinkedRecord<Value, Stored, Context> {
  readonly schema: { readonly name: string };
  from(value: Value): Stored;
  restore(stored: Stored, context: Context): Value;
}

/** Rows of one read share what they link to, such as the diary of all its entries: it is restored once. */
export function record<Value, Stored extends object, Context>(
  linked: () => LinkedRecord<Value, Stored, Context>,
): Codec<Value, Stored, Context> {
  const restored = new WeakMap<Stored, { readonly value: Value }>();
  return {
    get type() {
      return linked().schema.name;
    },
    store: (value) => linked().from(value),
    restore(stored, context) {
      const known = restored.get(stored);
      if (known) return known.value;
      const value = linked().restore(stored, context);
      restored.set(stored, { value });
      return value;
    },
  };
}
