import { IllegalArgumentError } from '@ql/core/errors';

import type { PayloadAction } from './actions';

interface Handled<Payload> {
  readonly type: string;
  readonly is: (action: { readonly type: string }) => action is PayloadAction<Payload>;
}

interface When<Slice> {
  <Payload>(
    creators: Handled<Payload> | readonly Handled<Payload>[],
    step: (slice: Slice, payload: Payload) => Slice,
  ): void;
  (creators: readonly Handled<unknown>[], step: (slice: Slice) => Slice): void;
}

export type SliceReducer<Slice> = (
  slice: Slice | undefined,
  action: { readonly type: string },
) => Slice;

const isRecord = (value: unknown): value is Readonly<Record<string, unknown>> =>
  value instanceof Object && Object.getPrototypeOf(value) === Object.prototype;

function isSameRecord(a: unknown, b: unknown): boolean {
  if (!isRecord(a) || !isRecord(b)) return false;
  return Object.keys({ ...a, ...b }).every((field) => a[field] === b[field]);
}

/**
 * A slice's reducer: one step for each type of action. The slice stays the very same object for any
 * other action, and when a step leaves every field of a record as it was.
 */
export function reducer<Slice>(
  initial: Slice,
  define: (when: When<Slice>) => void,
): SliceReducer<Slice> {
  const steps = new Map<string, (slice: Slice, action: { readonly type: string }) => Slice>();

  define(<Payload>(
    creators: Handled<Payload> | readonly Handled<Payload>[],
    step: (slice: Slice, payload: Payload) => Slice,
  ) => {
    for (const creator of [creators].flat()) {
      if (steps.has(creator.type)) {
        throw new IllegalArgumentError(`${creator.type} has a step already`);
      }
      steps.set(creator.type, (slice, action) =>
        creator.is(action) ? step(slice, action.payload) : slice,
      );
    }
  });

  return (slice = initial, action) => {
    const step = steps.get(action.type);
    if (!step) return slice;
    const next = step(slice, action);
    return isSameRecord(slice, next) ? slice : next;
  };
}
