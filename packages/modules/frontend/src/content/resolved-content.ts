import type { ItemSummary } from '@ql/application/content';
import { CONTENT_TYPES, getGlobalContainer } from '@ql/core/container';
import { locationToURL, type Location } from '@ql/domain/content';
import {
  contentActions,
  downloadingPackagesSelector,
  pendingPackagesSelector,
  type LibraryItem,
} from '@ql/state/content';
import { isNetworkConnectedSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useLoaded } from '../widgets';

/** What a selector finds at a location, as soon as its package has arrived. */
export const useResolvedLocation = <Item>(
  location: Location,
  select: (state: RootState, location: Location) => Item | undefined,
) => useSelector((state: RootState) => select(state, location));

/** Reads what is part of an item. Where that fails, the phone fetches the package again. */
export function useContent<Value>(
  item: LibraryItem | undefined,
  load: () => Promise<Value>,
): ReturnType<typeof useLoaded<Value>> {
  const dispatch = useDispatch();
  const loaded = useLoaded(load);
  const tellDamage = useEffectEvent(() => {
    if (item) dispatch(contentActions.packageDamaged(item.location.packageId));
  });
  useEffect(() => {
    if (loaded.error) tellDamage();
  }, [loaded.error]);
  const isOnItsWay = useSelector(
    (state: RootState) =>
      !!item &&
      isNetworkConnectedSelector(state) &&
      [pendingPackagesSelector, downloadingPackagesSelector].some((select) =>
        select(state).has(item.location.packageId),
      ),
  );
  return { ...loaded, isLoading: loaded.isLoading || isOnItsWay };
}

/** The latest summary of an item; the one before it stays until then. */
export function useSummary(item: LibraryItem | undefined): ItemSummary | undefined {
  const { value: summary, error } = useContent(
    item,
    useCallback(
      async () => item && getGlobalContainer().get(CONTENT_TYPES.ContentService).summarise(item),
      [item],
    ),
  );
  if (error && item && 'fullTitle' in item) {
    return { location: item.location, fullTitle: item.fullTitle };
  }
  return summary && item && locationToURL(summary) === locationToURL(item) ? summary : undefined;
}
