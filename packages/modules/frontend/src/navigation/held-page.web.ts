import { useEffect } from 'react';

/** Asks before the page is closed or loaded anew. */
export function useHeldPage(isHeld: boolean) {
  useEffect(() => {
    if (!isHeld) return undefined;
    const hold = (event: Event) => event.preventDefault();
    window.addEventListener('beforeunload', hold);
    return () => window.removeEventListener('beforeunload', hold);
  }, [isHeld]);
}
