import type { LocalDate } from '@ql/core/dates';
import { reporting, type TraceData } from '@ql/platform/reporting';
import { useEffect, useState } from 'react';

/** Measures what is worked out for some days, and tells how much that is. */
export const tracedDays = <Day>(
  name: string,
  dates: readonly LocalDate[],
  workOut: (date: LocalDate) => Day,
  count: (days: readonly Day[]) => TraceData,
) =>
  reporting.trace(name, { from: String(dates[0]), to: String(dates.at(-1)) }, (addData) => {
    const days = dates.map(workOut);
    addData(count(days));
    return days;
  });

/** Measures a screen from its first drawing until it can be seen. */
export function useScreenTrace(name: string) {
  const [end] = useState(() => {
    let resolveShown = () => {};
    const shown = new Promise<void>((resolve) => (resolveShown = resolve));
    void reporting.trace(name, {}, () => shown);
    return resolveShown;
  });
  useEffect(() => end(), [end]);
}
