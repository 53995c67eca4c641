import { useRef } from 'react';

import type { ScrollView } from '../widgets';

/** Hides a list that is to be where it was when it is shown again. */
export const hiddenInPlace = { display: 'none' } as const;

/** What the patient reads stays where it is when more comes above it. */
export function useKeptPlace(_keys: readonly string[]) {
  return {
    ref: useRef<ScrollView>(null),
    maintainVisibleContentPosition: { minIndexForVisible: 0 },
  };
}
