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

/** A slice's reducer: one step for each type of action; any other action leaves the slice as it is. */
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
    return step ? step(slice, action) : slice;
  };
}
