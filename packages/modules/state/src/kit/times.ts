import type { ZonedDateTime } from '@ql/core/dates';

type TimeOf<V> = (value: V) => ZonedDateTime;

// The same moment in two zones counts as the same, and such values stay in the order they had.
function inOrder<V>(values: readonly V[], timeOf: TimeOf<V>, direction: 1 | -1): readonly V[] {
  return values
    .map((value) => ({ value, time: timeOf(value).toInstant() }))
    .sort((a, b) => direction * a.time.compareTo(b.time))
    .map(({ value }) => value);
}

export const oldestFirst = <V>(values: readonly V[], timeOf: TimeOf<V>) =>
  inOrder(values, timeOf, 1);

export const latestFirst = <V>(values: readonly V[], timeOf: TimeOf<V>) =>
  inOrder(values, timeOf, -1);
