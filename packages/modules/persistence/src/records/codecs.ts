import {
  Duration,
  LocalDate,
  LocalDateTime,
  LocalTime,
  Period,
  type ZonedDateTime,
} from '@ql/core/dates';
import type { EnumValue } from '@ql/core/enumerations';
import { IllegalArgumentError } from '@ql/core/errors';

import { parseStoredTime } from './stored-times';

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

function asText<Value extends { toString(): string }>(
  parse: (stored: string) => Value,
): Codec<Value, string> {
  return { type: 'string', store: (value) => value.toString(), restore: parse };
}

export const zonedDateTime: Codec<ZonedDateTime, string> = asText(parseStoredTime);
export const localDate = asText((stored) => LocalDate.parse(stored));
export const localTime = asText((stored) => LocalTime.parse(stored));
export const localDateTime = asText((stored) => LocalDateTime.parse(stored));
export const period = asText((stored) => Period.parse(stored));
export const duration = asText((stored) => Duration.parse(stored));

/** Values that this application wrote itself: they come back unchecked. */
export function json<Value>(): Codec<Value, string> {
  return {
    type: 'string',
    store: (value) => JSON.stringify(value),
    restore: (stored) => JSON.parse(stored),
  };
}

interface Members<Member> {
  readonly enumName: string;
  byPropName(name: string): Member | undefined;
}

export function member<Member extends EnumValue>(
  enumeration: Members<Member>,
): Codec<Member, string> {
  return {
    type: 'string',
    store: (value) => value.propName,
    restore: (stored) => {
      const value = enumeration.byPropName(stored);
      if (!value) throw new IllegalArgumentError(`${enumeration.enumName} has no ${stored}`);
      return value;
    },
  };
}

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

interface LinkedRecord<Value, Stored, Context> {
  readonly schema: { readonly name: string };
  createUnmanagedObject(value: Value): Stored;
  restore(stored: Stored, context: Context): Value;
}

export function record<Value, Stored, Context>(
  linked: () => LinkedRecord<Value, Stored, Context>,
): Codec<Value, Stored, Context> {
  return {
    get type() {
      return linked().schema.name;
    },
    store: (value) => linked().createUnmanagedObject(value),
    restore: (stored, context) => linked().restore(stored, context),
  };
}
