import { hasFailed } from '@ql/state/failures';
import { quietly, type RecordKind } from '@ql/state/kit';
import type { RootState } from '@ql/state/store';
import { useLayoutEffect } from 'react';
import { useSelector, useStore } from 'react-redux';

/**
 * After a login the state has the latest records of a kind. Has all of them read, the first before the screen is drawn,
 * and says whether others are still to come.
 */
export function useReading({ recordsIn, load }: RecordKind<RootState>): boolean {
  const store = useStore<RootState>();
  const areAllRead = useSelector((state: RootState) => recordsIn(state).extent === 'all');
  const hasLoadFailed = useSelector(hasFailed(load));
  useLayoutEffect(() => {
    // Another part of the screen may have had them read since this one was drawn.
    if (recordsIn(store.getState()).extent !== 'all') store.dispatch(quietly(load.request('all')));
  }, [store, recordsIn, load]);
  return !areAllRead && !hasLoadFailed;
}

export function useAllRecords<Value>(kind: RecordKind<RootState, Value>): readonly Value[] {
  useReading(kind);
  return useSelector(kind.listIn);
}
