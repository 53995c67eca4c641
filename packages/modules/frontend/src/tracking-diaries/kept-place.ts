import { useRef } from 'react';

import type { ScrollView } from '../widgets';

/** What the patient reads stays where it is when more comes above it. */
export function useKeptPlace(_keys: readonly string[]) {
  return {
    ref: useRef<ScrollView>(null),
    maintainVisibleContentPosition: { minIndexForVisible: 0 },
  };
}
