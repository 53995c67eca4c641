import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import type { AsyncAction } from '@ql/state/kit';
import { useCallback, useRef } from 'react';
import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';
import { take } from 'typed-redux-saga';

/** Asks a workflow for the patient, and says whether it was done. */
export async function askWorkflow<Request, Success, Failure extends Error>(
  operation: AsyncAction<Request, Success, Failure>,
  payload: Request,
  dispatch: Dispatch,
): Promise<boolean> {
  // Listens first: many workflows answer inside the dispatch.
  const answer = getGlobalContainer()
    .get(COMMON_TYPES.SagaMiddleware)
    .run(() => take([operation.success, operation.failure]))
    .toPromise();
  dispatch(operation.request(payload));
  return operation.success.is(await answer);
}

/** Does the same for a press; meanwhile it asks nothing more. */
export function useRequest<Request, Success, Failure extends Error>(
  operation: AsyncAction<Request, Success, Failure>,
) {
  const dispatch = useDispatch();
  const isAsking = useRef(false);
  return useCallback(
    async (payload: Request): Promise<boolean> => {
      if (isAsking.current) return false;
      isAsking.current = true;
      try {
        return await askWorkflow(operation, payload, dispatch);
      } finally {
        isAsking.current = false;
      }
    },
    [dispatch, operation],
  );
}
