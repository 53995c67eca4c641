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

/** Proves to the push service who the user is. */
const SECRET_NAME = 'externalUserIdHash';

const nameOf = (key: unknown) => String(key instanceof EnumValue ? key.propName : key);

/** Of what is not said twice, the path to its first place is kept. */
function readable(value: unknown, path: string, places: Map<object, string>): unknown {
  if (typeof value === 'function') return `[function ${value.name}]`;
  if (typeof value === 'bigint' || value instanceof RegExp) return String(value);
  if (typeof value === 'number' && !Number.isFinite(value)) return String(value);
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof QuarroJWT) return '[token]';
  if (value instanceof EnumValue) return value.propName;
  // Dates write themselves.
  if ('toJSON' in value) return value;
  const known = places.get(value);
  if (known !== undefined) return `[see ${known}]`;
  places.set(value, path);

  if (value instanceof Set || Array.isArray(value)) {
    return Array.from(value, (part: unknown, place) => readable(part, `${path}[${place}]`, places));
  }
  const parts =
    value instanceof Map
      ? [...value]
      : Object.entries(value instanceof Error ? partsOf(value) : value);
  return Object.fromEntries(
    parts.map(([key, part]) => {
      const name = nameOf(key);
      const isSecret = name === SECRET_NAME && part !== undefined;
      return [name, isSecret ? '[hash]' : readable(part, `${path}.${name}`, places)];
    }),
  );
}

function written(value: unknown, write: (parts: unknown) => string | undefined): string {
  try {
    return write(readable(value, '$', new Map())) ?? '';
  } catch {
    return '[unreadable]';
  }
}

/** Any value as JSON that people may read and keep. Never fails. */
export const readableText = (value: unknown) =>
  written(value, (parts) => JSON.stringify(parts)).slice(0, LONGEST_TEXT);

const showAbsent = (_: string, part: unknown) => (part === undefined ? '[absent]' : part);

/** The same line by line, whole, and with what is absent. */
export const readableLines = (value: unknown) =>
  written(value, (parts) => JSON.stringify(parts, showAbsent, 2));
