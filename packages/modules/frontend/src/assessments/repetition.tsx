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
}

/** "every four weeks on Monday at 09:15", or "every day" */
export function Repetition({ frequency, date }: RepetitionInputs) {
  const period = <Bold>every {getPrintableFrequencyPeriodDescription(frequency)}</Bold>;
  if (frequency.toString() === 'P1D') return period;
  return (
    <>
      {period} on <Bold>{formatDate(date, StandardDateFormat.LongDayName)}</Bold> at{' '}
      <Bold>{formatDate(date, 'HH:mm')}</Bold>
    </>
  );
}
