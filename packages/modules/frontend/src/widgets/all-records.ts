import { hasFailed } from '@ql/state/failures';
import { quietly, type RecordKind } from '@ql/state/kit';
import type { RootState } from '@ql/state/store';
import { useEffectEvent, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

/**
 * After a login the state has the latest records of a kind. Has all of them read, the first before the screen is drawn,
 * and says whether others are still to come.
 */
export function useReading({ recordsIn, load }: RecordKind<RootState>): boolean {
  const dispatch = useDispatch();
  const areAllRead = useSelector((state: RootState) => recordsIn(state).extent === 'all');
  const hasLoadFailed = useSelector(hasFailed(load));
  const read = useEffectEvent(() => {
    if (!areAllRead) dispatch(quietly(load.request('all')));
  });
  useLayoutEffect(() => read(), []);
  return !areAllRead && !hasLoadFailed;
}

export function useAllRecords<Value>(kind: RecordKind<RootState, Value>): readonly Value[] {
  useReading(kind);
  return useSelector(kind.listIn);
}
