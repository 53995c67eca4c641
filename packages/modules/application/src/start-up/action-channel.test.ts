import { action } from '@ql/state/kit';
import { type Action, applyMiddleware, createStore } from 'redux';
import createSagaMiddleware, { type SagaMiddlewareOptions } from 'redux-saga';
import {
  actionChannel,
  all,
  call,
  cancel,
  fork,
  put,
  race,
  take,
  takeEvery,
  takeLatest,
} from 'typed-redux-saga';
import { expect, test } from 'vitest';

import { createActionChannel } from './action-channel';

const first = action<number>('@@test/FIRST');
const second = action<number>('@@test/SECOND');
const third = action<number>('@@test/THIRD');

type Hear = (who: string) => (heard: unknown) => void;
type Dispatch = (sent: Action) => void;

const workflows: Readonly<Record<string, (hear: Hear, dispatch: Dispatch) => Generator>> = {
  *'everybody hears in the order in which they began to wait'(hear) {
    yield* takeEvery('*', hear('any'));
    yield* takeEvery(first, hear('creator'));
    yield* takeEvery(({ type }: Action) => type.endsWith('FIRST'), hear('function'));
    yield* takeEvery([second, first.type], hear('list'));
    yield* takeEvery([first, (sent: Action) => second.is(sent)], hear('list with a function'));
  },

  *'whoever hears of an action answers with another, or with the same'(hear, dispatch) {
    yield* takeEvery(first, function* ({ payload }) {
      yield* put(second(payload));
      if (payload < 3) yield* put(first(payload + 1));
      dispatch(third(payload));
      hear('answered')(payload);
    });
    yield* takeEvery(second, hear('put'));
    yield* takeEvery(third, hear('dispatched'));
    yield* takeLatest('*', hear('any'));
    dispatch(yield* take(second));
  },

  *'a workflow is cancelled by the action that it waits for'(hear) {
    const waiting = yield* fork(function* () {
      hear('waited')(yield* take(second));
    });
    yield* takeEvery(first, function* () {
      yield* cancel(waiting);
      hear('cancelled')(waiting.isCancelled());
    });
    yield* fork(function* () {
      const racing = { won: take(first), lost: take([first, second]), never: take(third) };
      hear('raced')(yield* race(racing));
      hear('both')(yield* all([take(second), take('*')]));
    });
    yield* takeEvery(second, function* () {
      yield* call(hear('heard'), 'all the same');
    });
  },

  *'a channel keeps what comes meanwhile'(hear) {
    const kept = yield* actionChannel([first, second]);
    yield* take(third);
    for (let count = 0; count < 2; count++) hear('kept')(yield* take(kept));
    kept.close();
  },
};

function run(workflow: (typeof workflows)[string], options?: SagaMiddlewareOptions) {
  const heard: unknown[] = [];
  const middleware = createSagaMiddleware(options);
  const store = createStore(() => null, applyMiddleware(middleware));
  const hear: Hear = (who) => (what) => void heard.push([who, what]);
  middleware.run(() => workflow(hear, store.dispatch));
  for (const sent of [first(1), second(2), third(3), first(4)]) store.dispatch(sent);
  return heard;
}

test.each(Object.entries(workflows))("as with redux-saga's own: %s", (_, workflow) => {
  const heard = run(workflow, createActionChannel());
  expect(heard.length).toBeGreaterThan(1);
  expect(heard).toEqual(run(workflow));
});
