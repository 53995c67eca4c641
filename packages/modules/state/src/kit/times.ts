import { LocalDateTime, type ZonedDateTime, ZoneOffset } from '@ql/core/dates';

type Time = ZonedDateTime | LocalDateTime;
type TimeOf<V> = (value: V) => Time;

/** Phones compare numbers many times faster than dates. */
function secondsOf(time: Time): number {
  const whole =
    time instanceof LocalDateTime ? time.toEpochSecond(ZoneOffset.UTC) : time.toEpochSecond();
  return whole + time.nano() / 1e9;
}

// The same moment in two zones counts as the same, and such values stay in the order they had.
function inOrder<V>(values: readonly V[], timeOf: TimeOf<V>, direction: 1 | -1): readonly V[] {
  return values
    .map((value) => ({ value, seconds: secondsOf(timeOf(value)) }))
    .sort((a, b) => direction * (a.seconds - b.seconds))
    .map(({ value }) => value);
}

export const oldestFirst = <V>(values: readonly V[], timeOf: TimeOf<V>) =>
  inOrder(values, timeOf, 1);

export const latestFirst = <V>(values: readonly V[], timeOf: TimeOf<V>) =>
  inOrder(values, timeOf, -1);
