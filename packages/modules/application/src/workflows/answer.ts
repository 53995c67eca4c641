import { ensureIsError } from '@ql/core/errors';
import { quietly, type AsyncAction, type PayloadAction } from '@ql/state/kit';
import {
  actionChannel,
  call,
  put,
  take,
  takeEvery,
  takeLatest,
  type SagaGenerator,
} from 'typed-redux-saga';

/** The mark that redux-saga puts on what a workflow dispatches. */
const BY_WORKFLOW = '@@redux-saga/SAGA_ACTION';

/** Answers the requests of an operation: what the worker returns is its success, what it throws its failure. */
export function answer<Request, Success>(
  operation: AsyncAction<Request, Success>,
  how: 'every' | 'latest',
  worker: (request: Request) => SagaGenerator<Success>,
) {
  function* reply(request: PayloadAction<Request>): SagaGenerator<void> {
    try {
      yield* put(operation.success(yield* call(worker, request.payload)));
    } catch (error) {
      const failure = operation.failure(ensureIsError(error));
      yield* put(request.isQuiet || BY_WORKFLOW in request ? quietly(failure) : failure);
    }
  }

  const answerEach = how === 'every' ? takeEvery : takeLatest;
  return answerEach(operation.request, reply);
}

/** Asks another workflow and gives its answer, or throws its error. */
export function* ask<Request, Success, Failure extends Error>(
  operation: AsyncAction<Request, Success, Failure>,
  payload: Request,
  isMine: (answer: Success | Failure) => boolean = () => true,
): SagaGenerator<Success> {
  const answers = yield* actionChannel<PayloadAction<Success | Failure>>([
    operation.success,
    operation.failure,
  ]);
  try {
    yield* put(operation.request(payload));
    while (true) {
      const reply = yield* take(answers);
      if (!isMine(reply.payload)) continue;
      if (operation.success.is(reply)) return reply.payload;
      if (operation.failure.is(reply)) throw reply.payload;
    }
  } finally {
    answers.close();
  }
}

/** Whether what is asked for succeeds. A failure has been dispatched, and is dealt with there. */
export function* succeeds(asking: SagaGenerator<unknown>): SagaGenerator<boolean> {
  try {
    yield* asking;
    return true;
  } catch {
    return false;
  }
}
