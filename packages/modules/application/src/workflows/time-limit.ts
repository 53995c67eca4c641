import { ConnectionError } from '@ql/domain/communication';
import { call, delay, race, type SagaGenerator } from 'typed-redux-saga';

/**
 * In milliseconds. When the patient comes back, all timers that are due fire at once, even before an
 * answer that has long been there.
 */
const GRACE = 1000;

/** What takes longer is cancelled, and counts as a lost connection. */
export function* withTimeLimit<Result>(
  milliseconds: number,
  work: () => SagaGenerator<Result>,
): SagaGenerator<Result> {
  const { done } = yield* race({
    done: call(function* () {
      return { result: yield* call(work) };
    }),
    late: call(function* () {
      yield* delay(milliseconds - GRACE);
      yield* delay(GRACE);
    }),
  });
  if (!done) throw new ConnectionError(`No answer in ${milliseconds / 1000} seconds`);
  return done.result;
}

/** For reading from a platform: a line may break in the middle of a long answer, and nobody would say so. */
export const fetched = <Answer>(ask: (signal: AbortSignal) => Promise<Answer>) =>
  withTimeLimit(5 * 60_000, () => abortable(ask));

/** The request ends with the workflow that waits for it. */
export function* abortable<Answer>(
  ask: (signal: AbortSignal) => Promise<Answer>,
): SagaGenerator<Answer> {
  const controller = new AbortController();
  let isUnderWay = true;
  try {
    const answer = yield* call(ask, controller.signal);
    isUnderWay = false;
    return answer;
  } finally {
    // With an effect in here, such as `cancelled`, a cancelled caller would go on.
    if (isUnderWay) controller.abort();
  }
}
