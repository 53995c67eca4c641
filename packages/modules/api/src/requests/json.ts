import { IllegalStateError, type JsonValue } from '@ql/core/errors';
import * as v from 'valibot';

export const record = v.record(v.string(), v.unknown());
export type JsonRecord = v.InferOutput<typeof record>;

interface Lookup<Value> {
  readonly json: unknown;
  /** Names members as in `$.links[?(@.rel=='logo')].href` or `$.embedded[/people/1].name`. */
  readonly path: string;
  /** A value of another kind counts as missing. */
  readonly kind: v.GenericSchema<Value>;
}

// The name in brackets may itself hold brackets.
const STEP = /\.?([^.[]+)|\[\?\(@\.rel=='(.*?)'\)\]|\[(.*?)\](?=$|\.|\[\?)/gy;

const membersOf = (value: unknown, name: string) =>
  v.is(record, value) && Object.hasOwn(value, name) ? [value[name]] : [];

export function getAllValuesFromJson<Value>({ json, path, kind }: Lookup<Value>): Value[] {
  let selected = [json];
  for (const [, name, rel, href = ''] of path.replace(/^\$/, '').matchAll(STEP)) {
    selected = selected.flatMap((value) => {
      if (rel === undefined) return membersOf(value, name ?? href);
      return Array.isArray(value) ? value.filter((link) => membersOf(link, 'rel')[0] === rel) : [];
    });
  }
  return selected.filter((value) => v.is(kind, value));
}

export function getOptionalValueFromJson<Value>(lookup: Lookup<Value>): Value | undefined {
  return getAllValuesFromJson(lookup)[0];
}

export function getMandatoryValueFromJson<Value>(lookup: Lookup<Value>): Value {
  const value = getOptionalValueFromJson(lookup);
  if (value === undefined) throw new IllegalStateError(`Path "${lookup.path}" in JSON`);
  return value;
}

const isPlainRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** What JSON doesn't know is sent as it prints: dates, and members of enumerations by name. */
export function toJson(value: unknown): JsonValue {
  if (typeof value === 'number' || typeof value === 'boolean') return value;
  if (Array.isArray(value)) return value.map(toJson);
  if (!isPlainRecord(value)) return String(value);
  const members = Object.entries(value).filter(([, member]) => member !== undefined);
  return Object.fromEntries(members.map(([name, member]) => [name, toJson(member)]));
}
