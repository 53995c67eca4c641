import type { ActionCreator, PayloadAction } from '@ql/state/kit';
import { put, takeEvery } from 'typed-redux-saga';

type Action = PayloadAction<unknown>;

/** Dispatches what always follows from an action, or from each of several. */
export const putAfter = <Payload>(
  cause: ActionCreator<Payload> | readonly (string | { readonly type: string })[],
  consequences: (payload: Payload) => Action | readonly Action[],
) =>
  takeEvery([cause].flat().map(String), function* ({ payload }: PayloadAction<Payload>) {
    for (const next of [consequences(payload)].flat()) yield* put(next);
  });
