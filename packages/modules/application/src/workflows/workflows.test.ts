import { action, asyncAction } from '@ql/state/kit';
import { runSaga, stdChannel } from 'redux-saga';
import { delay, put } from 'typed-redux-saga';
import { expect, test, vi } from 'vitest';

import { abortable, answer, ask, takeEverySequentially, withTimeLimit } from '.';

const half = asyncAction<number, number>('@@numbers/HALF');
const tell = action<string>('@@numbers/TELL');

function start(saga: () => Generator) {
  const channel = stdChannel();
  const dispatched: unknown[] = [];
  const dispatch = (sent: { type: string }) => {
    dispatched.push(sent);
    channel.put(sent);
    return sent;
  };
  runSaga({ channel, dispatch, getState: () => undefined }, saga);
  return { dispatch, dispatched };
}

function* halving() {
  yield* answer(half, 'every', function* (whole) {
    if (whole % 2) throw new Error(`${whole} is odd`);
    return whole / 2;
  });
}

test('an operation is answered inside the dispatch, with its success or its failure', () => {
  const { dispatch, dispatched } = start(halving);
  dispatch(half.request(4));
  dispatch(half.request(5));
  expect(dispatched.slice(1)).toEqual([
    half.success(2),
    half.request(5),
    half.failure(new Error('5 is odd')),
  ]);
});

test('whoever asks gets the answer, or the error', () => {
  const { dispatched } = start(function* () {
    yield* halving();
    yield* put(tell(`${yield* ask(half, 4)}`));
    try {
      yield* ask(half, 5);
    } catch (error) {
      yield* put(tell(String(error)));
    }
  });
  expect(dispatched).toContainEqual(tell('2'));
  expect(dispatched).toContainEqual(tell('Error: 5 is odd'));
});

test('sequential work keeps the order of the requests', async () => {
  const { dispatch, dispatched } = start(function* () {
    yield* takeEverySequentially(half.request, function* ({ payload }) {
      yield* delay(payload);
      yield* put(tell(`${payload} ms`));
    });
  });
  for (const wait of [6, 1, 3]) dispatch(half.request(wait));
  await expect.poll(() => dispatched.slice(3)).toEqual(['6 ms', '1 ms', '3 ms'].map(tell));
});

test('an answer that came while the phone slept counts, although its time is over', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const look = () => new Promise<string>((resolve) => setImmediate(resolve, 'arrived'));
  const { dispatched } = start(function* () {
    yield* put(tell(yield* withTimeLimit(60_000, () => abortable(look))));
  });
  vi.runOnlyPendingTimers();
  vi.useRealTimers();
  await expect.poll(() => dispatched).toEqual([tell('arrived')]);
});
