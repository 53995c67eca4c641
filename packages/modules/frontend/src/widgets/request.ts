import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import type { AsyncAction } from '@ql/state/kit';
import { useCallback, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { take } from 'typed-redux-saga';

/** Asks a workflow for the patient, and says whether it was done. Meanwhile it asks nothing more. */
export function useRequest<Request, Success, Failure extends Error>(
  operation: AsyncAction<Request, Success, Failure>,
) {
  const dispatch = useDispatch();
  const isAsking = useRef(false);
  return useCallback(
    async (request: Request): Promise<boolean> => {
      if (isAsking.current) return false;
      isAsking.current = true;
      try {
        // Listens first: many workflows answer inside the dispatch.
        const answer = getGlobalContainer()
          .get(COMMON_TYPES.SagaMiddleware)
          .run(() => take([operation.success, operation.failure]))
          .toPromise();
        dispatch(operation.request(request));
        return operation.success.is(await answer);
      } finally {
        isAsking.current = false;
      }
    },
    [dispatch, operation],
  );
}
