import { Duration, type Period } from '../dates';
import { IllegalStateError } from '../errors';

interface PeriodLabels {
  readonly long: string;
  readonly short: string;
  readonly description?: string;
}

const PERIODS: Readonly<Record<string, PeriodLabels>> = {
  P1D: { long: 'Daily', short: 'Daily', description: 'day' },
  P3D: { long: 'Every 3 days', short: '3 Daily' },
  P7D: { long: 'Weekly', short: 'Weekly', description: 'week' },
  P14D: { long: 'Every 2 Weeks', short: '2 Weekly', description: 'two weeks' },
  P28D: { long: 'Every 4 Weeks', short: '4 Weekly', description: 'four weeks' },
  P91D: { long: 'Every 13 Weeks', short: '13 Weekly', description: 'thirteen weeks' },
  P182D: { long: 'Every 6 Months', short: '6 Monthly', description: 'six months' },
};

function label(period: Period, kind: keyof PeriodLabels): string {
  const text = PERIODS[period.toString()]?.[kind];
  if (text === undefined) throw new IllegalStateError(`Unhandled Period ${period.toString()}`);
  return text;
}

export const getPrintableFrequency = (period: Period) => label(period, 'long');
export const getPrintableFrequencyShort = (period: Period) => label(period, 'short');
export const getPrintableFrequencyPeriodDescription = (period: Period) =>
  label(period, 'description');

export type StandardTemporalFormat = 'Approximate' | 'Long' | 'Short';

const UNITS = [
  { long: 'year', short: 'y' },
  { long: 'month', short: 'mo' },
  { long: 'day', short: 'd' },
  { long: 'hour', short: 'h' },
  { long: 'minute', short: 'min' },
  { long: 'second', short: 's' },
] as const;

function amountsOf(value: Duration | Period): number[] {
  if (!(value instanceof Duration)) return [value.years(), value.months(), value.days()];
  const seconds = value.seconds();
  const days = Math.floor(seconds / 86_400);
  return [0, 0, days, Math.floor(seconds / 3600) % 24, Math.floor(seconds / 60) % 60, seconds % 60];
}

/** "1 hour 30 minutes", as "Short" "1 h 30 min", as "Approximate" its largest unit alone. */
export function formatTemporalAmount(
  value: Duration | Period,
  style: StandardTemporalFormat,
): string {
  const parts = amountsOf(value).flatMap((amount, index) => {
    const unit = UNITS[index];
    if (!unit || amount === 0) return [];
    if (style === 'Short') return [`${amount} ${unit.short}`];
    return [`${amount} ${unit.long}${amount === 1 ? '' : 's'}`];
  });
  const shown = style === 'Approximate' ? parts.slice(0, 1) : parts;
  return shown.join(' ') || (style === 'Short' ? '0 min' : '0 minutes');
}
