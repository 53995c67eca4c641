import { EnumValue } from '@ql/core/enumerations';
import { QuarroJWT } from '@ql/domain/sign-in';

const LONGEST_TEXT = 10_000;

/** Cause and stack stay out: they may hold credentials. */
const partsOf = (error: Error) => ({
  name: error.name,
  message: error.message,
  statusCode: 'statusCode' in error ? error.statusCode : undefined,
  extraData: 'extraData' in error ? error.extraData : undefined,
});

function readable(value: unknown, holders: readonly object[]): unknown {
  if (typeof value === 'bigint') return String(value);
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof QuarroJWT) return '[token]';
  if (value instanceof EnumValue) return value.propName;
  // Dates write themselves.
  if ('toJSON' in value) return value;
  if (holders.includes(value)) return '[cycle]';

  const within = [...holders, value];
  if (value instanceof Map || Array.isArray(value)) {
    return Array.from(value, (part: unknown) => readable(part, within));
  }
  const parts = value instanceof Error ? partsOf(value) : value;
  return Object.fromEntries(
    Object.entries(parts).map(([name, part]) => [name, readable(part, within)]),
  );
}

/** Any value as JSON that people may read and keep. Never fails. */
export function readableText(value: unknown): string {
  try {
    return (JSON.stringify(readable(value, [])) ?? '').slice(0, LONGEST_TEXT);
  } catch {
    return '[unreadable]';
  }
}
