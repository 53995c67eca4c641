import { IllegalArgumentError } from './errors';

function check(holds: boolean, message: string) {
  if (!holds) throw new IllegalArgumentError(message);
}

export const CheckArgument = {
  hasText: (value: string | undefined) => check(!!value, 'A text is missing'),
  isEqualTo: <T>(value: T, expected: T) =>
    check(value === expected, `${String(value)} must be ${String(expected)}`),
  isGreaterThan: (value: number, limit: number) =>
    check(value > limit, `${value} must be greater than ${limit}`),
  isGreaterThanOrEqualTo: (value: number, limit: number) =>
    check(value >= limit, `${value} must not be less than ${limit}`),
  isLessThan: (value: number, limit: number) =>
    check(value < limit, `${value} must be less than ${limit}`),
  inRange: (value: number, low: number, high: number) =>
    check(value >= low && value <= high, `${value} must be from ${low} to ${high}`),
};

export function throwIfUndefined<T>(value: T | undefined, message = 'A value is missing'): T {
  if (value === undefined) throw new IllegalArgumentError(message);
  return value;
}
