import { useState } from 'react';

/**
 * What a screen shows. An id that never had anything is refused; what goes while the screen is open
 * leaves it empty.
 */
export function useRecord<Found>(found: Found | undefined, refusal: () => Error) {
  const [wasFound] = useState(found !== undefined);
  if (!wasFound) throw refusal();
  return found;
}
