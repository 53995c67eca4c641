import { CONTENT_TYPES, getGlobalContainer } from '@ql/core/container';
import { locationToURL, type Location } from '@ql/domain/content';
import { libraryDownloadStateSelector, type LibraryItem } from '@ql/state/content';
import type { RootState } from '@ql/state/store';
import { useCallback } from 'react';
import { useSelector } from 'react-redux';

import { useLoaded } from '../widgets';

/** What a selector finds at a location, as soon as the library has arrived. */
export const useResolvedLocation = <Item>(
  location: Location,
  select: (state: RootState, location: Location) => Item | undefined,
) =>
  useSelector((state: RootState) =>
    libraryDownloadStateSelector(state) === 'downloaded' ? select(state, location) : undefined,
  );

/** The latest summary of an item; the one before it stays until then. */
export function useSummary(item: LibraryItem | undefined) {
  const { value: summary } = useLoaded(
    useCallback(
      async () => item && getGlobalContainer().get(CONTENT_TYPES.ContentService).summarise(item),
      [item],
    ),
  );
  return summary && item && locationToURL(summary) === locationToURL(item) ? summary : undefined;
}
