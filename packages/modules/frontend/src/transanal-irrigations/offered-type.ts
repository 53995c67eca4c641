import { IllegalStateError } from '@ql/core/errors';
import { offeredIrrigationTypeSelector } from '@ql/state/transanal-irrigations';
import { useState } from 'react';
import { useSelector } from 'react-redux';

/** What the clinic offers, or what it offered last while this screen was open. */
export function useOfferedType() {
  const offered = useSelector(offeredIrrigationTypeSelector);
  const [last, setLast] = useState(offered);
  if (offered && offered !== last) setLast(offered);
  const type = offered ?? last;
  if (!type) {
    throw new IllegalStateError('Cannot find the first available transanal irrigation type');
  }
  return type;
}
