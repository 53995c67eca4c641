import { IllegalArgumentError } from '@ql/core/errors';
import type { AnalyticsValues } from '@ql/platform/analytics';

// The service drops without a word what breaks its rules. A wrong name is our mistake and refused; a long value is cut.

const NAME = /^(?!firebase_|google_|ga_)[a-z]\w*$/i;
const MOST_PARAMETERS = 25;

function acceptedName(kind: string, name: string, longest: number): string {
  if (NAME.test(name) && name.length <= longest) return name;
  throw new IllegalArgumentError(`Analytics accepts no ${kind} "${name}"`);
}

const cut = <Value extends string | null>(value: Value, longest: number) =>
  value && value.slice(0, longest);

export const validatedEventName = (name: string) => acceptedName('event', name, 40);

export function validatedEventParams(
  name: string,
  parameters: AnalyticsValues = {},
): AnalyticsValues {
  const entries = Object.entries(parameters);
  if (entries.length > MOST_PARAMETERS) {
    throw new IllegalArgumentError(
      `Analytics accepts no ${entries.length} parameters of "${name}"`,
    );
  }
  return Object.fromEntries(
    entries.map(([key, value]) => [acceptedName('parameter', key, 40), cut(value, 100)]),
  );
}

export const validatedUserId = (userId: string | null) => cut(userId, 256);

export const validatedUserPropertyName = (name: string) => acceptedName('user property', name, 24);

export const validatedUserPropertyValue = (value: string | null) => cut(value, 36);
