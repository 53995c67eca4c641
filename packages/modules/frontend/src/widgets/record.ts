import { IllegalArgumentError } from '@ql/core/errors';
import type { RootState } from '@ql/state/store';
import { useState } from 'react';
import { useSelector } from 'react-redux';

/**
 * What a screen shows. An id that never had anything is refused; what goes while the screen is open
 * leaves it empty. A login may replace a record by an equal one: compare their ids.
 */
export function useRecord<Found>(find: (state: RootState) => Found | undefined, refusal: string) {
  const found = useSelector(find);
  const [wasFound] = useState(found !== undefined);
  if (!wasFound) throw new IllegalArgumentError(refusal);
  return found;
}
