import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { todaySelector } from '@ql/state/day';
import { useMemo } from 'react';
import { useSelector } from 'react-redux';

/** Changes under an open screen at midnight, and when the patient has flown into another day. */
export function useToday(): LocalDate {
  const today = useSelector(todaySelector);
  return useMemo(() => today ?? LocalDate.now(boundClock()), [today]);
}
