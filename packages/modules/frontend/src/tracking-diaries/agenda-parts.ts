import type { LocalDate } from '@ql/core/dates';
import { startTransition, useEffect, useMemo, useState } from 'react';
import type { NativeScrollEvent } from 'react-native';

export interface AgendaPart {
  readonly key: string;
  readonly from: LocalDate;
  readonly days: number;
}

/** The month of the first day is cut in two, so that the agenda can begin with that day. */
function partsOf(month: LocalDate, firstDay: LocalDate): readonly AgendaPart[] {
  const before = firstDay.dayOfMonth() - 1;
  const length = month.lengthOfMonth();
  if (!month.equals(firstDay.withDayOfMonth(1)) || before === 0) {
    return [{ key: month.toString(), from: month, days: length }];
  }
  return [
    { key: month.toString(), from: month, days: before },
    { key: firstDay.toString(), from: firstDay, days: length - before },
  ];
}

/** More is added before the patient comes to an end: a fling is fast. */
const REACH = 2000;

/** What there is of an agenda: from its first day on, then also earlier months, one by one. */
export function useAgendaParts(months: readonly LocalDate[], firstDay: LocalDate) {
  /** Months before that of the first day. Below zero nothing stands above that day. */
  const [earlier, setEarlier] = useState(-1);
  const [later, setLater] = useState(0);
  const start = months.findIndex((month) => month.equals(firstDay.withDayOfMonth(1)));

  const parts = useMemo(
    () =>
      months
        .slice(Math.max(start - Math.max(earlier, 0), 0), start + later + 1)
        .flatMap((month) => partsOf(month, firstDay))
        .filter(({ from }) => earlier >= 0 || !from.isBefore(firstDay)),
    [months, start, firstDay, earlier, later],
  );

  // Meanwhile the list can be read and moved.
  useEffect(
    () =>
      startTransition(() => {
        setEarlier(1);
        setLater(1);
      }),
    [],
  );
  const extend = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) =>
    startTransition(() => {
      const below = contentSize.height - layoutMeasurement.height - contentOffset.y;
      if (contentOffset.y < REACH) setEarlier(Math.min(earlier + 1, start));
      if (below < REACH) setLater(Math.min(later + 1, months.length - 1 - start));
    });
  return { parts, extend };
}
