import { boundClock } from '@ql/core/container';
import { LocalDate, LocalDateTime, ZonedDateTime, type Clock } from '@ql/core/dates';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { todaySelector } from '@ql/state/day';
import { useEffect, useEffectEvent, useMemo, useReducer, useRef } from 'react';
import { useSelector } from 'react-redux';

import { useArrival } from '../navigation';

/** Changes under an open screen at midnight, and when the patient has flown into another day. */
export function useToday(): LocalDate {
  const today = useSelector(todaySelector);
  return useMemo(() => today ?? LocalDate.now(boundClock()), [today]);
}

/** For what is told by the clock: it is told anew when the patient comes back. */
export function useClock(): Clock {
  const [, lookAgain] = useReducer((looks: number) => looks + 1, 0);
  useArrival((millisecondsAway) => {
    if (millisecondsAway !== undefined) lookAgain();
  });
  return boundClock();
}

/** The clinic's clock may be ahead: what it has sent wasn't "sent in 3 minutes". */
function ageOf(when: LocalDateTime | ZonedDateTime) {
  const now = ZonedDateTime.now(boundClock());
  const isAhead = when instanceof ZonedDateTime && when.isAfter(now);
  return formatDate(isAhead ? now : when, StandardDateFormat.RelativeToNow);
}

/** "3 hours ago", as long as that is true. */
export function useAges() {
  useClock();
  return ageOf;
}

/** A look at something else, or a choice on a screen above, while somebody records over midnight. */
const GLANCE_MS = 5 * 60_000;

/**
 * Whoever is shown the latest day, half day or week finds the new latest one when they come back.
 * Another one that they have chosen stays, and so does all that is under their finger at midnight.
 */
export function useLatestUnlessChosen<Time extends LocalDate | LocalDateTime>(
  shown: Time,
  latestAt: (now: LocalDateTime) => Time,
  show: (latest: Time) => void,
) {
  const isLatest = useRef(true);
  const findLatest = () => latestAt(LocalDateTime.now(boundClock()));
  const judge = useEffectEvent(() => void (isLatest.current = shown.equals(findLatest())));
  const value = shown.toString();
  useEffect(() => judge(), [value]);
  useArrival((millisecondsAway = 0) => {
    const latest = findLatest();
    if (isLatest.current && millisecondsAway > GLANCE_MS && !shown.equals(latest)) show(latest);
  });
}
