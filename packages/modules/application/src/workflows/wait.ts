import { reportThrown } from '@ql/core/reporting';
import { appState } from '@ql/platform/app-state';
import type { ActionCreator, PayloadAction } from '@ql/state/kit';
import { buffers, eventChannel } from 'redux-saga';
import { actionChannel, call, fork, select, take, type SagaGenerator } from 'typed-redux-saga';

/** Waits until the selected value is truthy. */
export function* waitFor<State, Value>(
  selector: (state: State) => Value,
): SagaGenerator<NonNullable<Value>> {
  while (true) {
    const value = yield* select(selector);
    if (value) return value;
    yield* take('*');
  }
}

/** One action after the other, in their order; those that come meanwhile wait. */
export function takeEverySequentially<Payload>(
  creator: ActionCreator<Payload>,
  worker: (action: PayloadAction<Payload>) => SagaGenerator<void>,
) {
  return fork(function* () {
    const requests = yield* actionChannel(creator, buffers.expanding());
    while (true) {
      const request = yield* take(requests);
      try {
        yield* call(worker, request);
      } catch (error) {
        reportThrown(error);
      }
    }
  });
}

/** For what may have changed on the phone while the patient was elsewhere. */
export function atEachReturn(work: () => SagaGenerator<void>) {
  return fork(function* () {
    const moves = eventChannel(appState.onChange);
    try {
      while (true) if (yield* take(moves)) yield* call(work);
    } finally {
      moves.close();
    }
  });
}
