import { boundClock, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { Instant, ZonedDateTime } from '@ql/core/dates';
import { formatDateTime, StandardDateFormat } from '@ql/core/formatting';
import type { ChartPoint } from '@ql/domain/charts';

/** A chart shows what there is when it is asked, not when it was made. */
export const currentState = () => getGlobalContainer().get(CORE_TYPES.ReduxStore).getState();

/** A value, and below it when it was recorded. */
export function describePoint({ when }: ChartPoint, value: string): string {
  const time = ZonedDateTime.ofInstant(Instant.ofEpochMilli(when), boundClock().zone());
  return `${value}\n${formatDateTime(time, StandardDateFormat.LongDateWithYear, false)}`;
}
