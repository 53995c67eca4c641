import { useEffect, useState } from 'react';

/** Stays true for a while after the value has become false. */
export function useLingering(value: boolean, milliseconds: number): boolean {
  const [isShown, setShown] = useState(value);
  if (value && !isShown) setShown(true);

  useEffect(() => {
    if (value || !isShown) return undefined;
    const timer = setTimeout(() => setShown(false), milliseconds);
    return () => clearTimeout(timer);
  }, [value, isShown, milliseconds]);

  return isShown;
}
