import { useCallback, useEffect, useState } from 'react';

import { useHeldPage } from './held-page';
import { useHeldRemoval } from './routing';

/**
 * Asks before a form goes. Once its answers are stored, `leave` opens the guard and then goes on:
 * on a screen that has gone meanwhile it does nothing.
 */
export function useUnsaved(isUnsaved: boolean, mayLeave: () => Promise<boolean>) {
  const [exit, setExit] = useState<{ readonly goOn: () => void }>();
  const isHeld = isUnsaved && !exit;
  useHeldRemoval(isHeld, mayLeave);
  useHeldPage(isHeld);
  // Only once the guard is off may the screen go.
  useEffect(() => exit?.goOn(), [exit]);
  return useCallback((goOn: () => void) => setExit({ goOn }), []);
}
