import { useIsCurrentPage } from '@ql/frontend/widgets';
import { appState } from '@ql/platform/app-state';
import { useSyncExternalStore } from 'react';

/** Whether the patient is on the page around the component, and not in another application. */
export function useIsWatched() {
  const isInFront = useSyncExternalStore(appState.onChange, appState.isInFront);
  return useIsCurrentPage() && isInFront;
}
