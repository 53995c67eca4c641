import type { Action } from 'redux';

import type { RootState } from '../store';

/** The types of the successes that have not followed a failure yet. */
export type FailuresState = ReadonlySet<string>;

const none: FailuresState = new Set();

export function failuresReducer(slice = none, { type }: Action<string>): FailuresState {
  const success = type.replace(/_(FAILURE|FAILED)$/, '_SUCCESS');
  const isFailure = success !== type;
  if (slice.has(success) === isFailure) return slice;
  return new Set(isFailure ? [...slice, success] : [...slice].filter((held) => held !== success));
}

/** Whether the latest attempt failed. */
export const hasFailed =
  ({ success }: { readonly success: { readonly type: string } }) =>
  ({ failures }: RootState): boolean =>
    failures.has(success.type);
