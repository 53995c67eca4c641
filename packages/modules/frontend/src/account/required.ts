import { IllegalStateError } from '@ql/core/errors';

/** For what the state always holds while somebody is signed in. */
export function required<Value>(value: Value | undefined, otherwise: string): Value {
  if (value === undefined || value === '') throw new IllegalStateError(otherwise);
  return value;
}
