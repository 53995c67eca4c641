import type { LocalDateTime, Period } from '@ql/core/dates';
import {
  formatDate,
  StandardDateFormat,
  getPrintableFrequencyPeriodDescription,
} from '@ql/core/formatting';

import { Bold } from '../widgets';

interface RepetitionInputs {
  readonly frequency: Period;
  /** Any of the dates. */
  readonly date: LocalDateTime;
  /** Where the time can be read already, "every day" says it all. */
  readonly isTimeKnown?: boolean;
}

/** "every four weeks on Monday at 09:15", or "every day at 09:15" */
export function Repetition({ frequency, date, isTimeKnown = false }: RepetitionInputs) {
  const isDaily = frequency.toString() === 'P1D';
  const period = <Bold>every {getPrintableFrequencyPeriodDescription(frequency)}</Bold>;
  if (isDaily && isTimeKnown) return period;
  const day = <Bold>{formatDate(date, StandardDateFormat.LongDayName)}</Bold>;
  return (
    <>
      {period}
      {!isDaily && <> on {day}</>} at <Bold>{formatDate(date, 'HH:mm')}</Bold>
    </>
  );
}
