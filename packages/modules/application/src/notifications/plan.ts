import { LocalDateTime, Period, type Clock } from '@ql/core/dates';
import type { OSNotification } from '@ql/domain/notifications';
import {
  notifications,
  type ScheduledNotification,
  type Trigger,
} from '@ql/platform/notifications';

import { toTimestamp } from './delivery-time';

/** One notification that the phone is to hold. */
export interface Planned {
  /** The stored item that it comes from. */
  readonly itemId: string;
  readonly id: string;
  readonly timestamp: number;
  /** Absent where what the phone holds already stays. */
  readonly renewed?: OSNotification;
}

const repeats = [
  ['daily', Period.ofDays(1)],
  ['weekly', Period.ofDays(7)],
] as const;

/** How the operating system repeats it by itself, if it can. */
export const repeatOf = ({ schedule: { repeatInterval } }: OSNotification): Trigger['repeats'] =>
  repeatInterval && repeats.find(([, period]) => period.equals(repeatInterval))?.[0];

/** One by one where the operating system can't repeat it, or would begin too early. */
function flatten(reminder: OSNotification, clock: Clock): readonly OSNotification[] {
  const { notification, schedule } = reminder;
  const { repeatInterval } = schedule;
  if (!repeatInterval) return [reminder];
  const isNear = !schedule.fireDate.isAfter(LocalDateTime.now(clock).plus(repeatInterval));
  if (repeatOf(reminder) && (isNear || !notifications.ignoresFirstDate)) return [reminder];
  let { fireDate } = schedule;
  return Array.from({ length: notifications.limit }, () => {
    const id = `${notification.id}::${fireDate.toString()}`;
    const single = { notification: { ...notification, id }, schedule: { fireDate } };
    fireDate = fireDate.plus(repeatInterval);
    return single;
  });
}

export const planned = (
  itemId: string,
  reminders: readonly OSNotification[],
  clock: Clock,
): readonly Planned[] =>
  reminders
    .flatMap((reminder) => flatten(reminder, clock))
    .map((renewed) => ({
      itemId,
      id: renewed.notification.id,
      timestamp: toTimestamp(renewed.schedule.fireDate, clock),
      renewed,
    }));

export const stillHeld = (
  itemId: string,
  held: readonly ScheduledNotification[],
): readonly Planned[] =>
  held
    .filter(({ notification: { id } }) => id === itemId || id.startsWith(`${itemId}::`))
    .map(({ notification: { id }, trigger: { timestamp } }) => ({ itemId, id, timestamp }));

const byTime = (a: Planned, b: Planned) => a.timestamp - b.timestamp;

/** The next reminder of every item first, so that frequent ones don't push out a rare one. */
export function cut(all: readonly Planned[]): readonly Planned[] {
  const ordered = [...new Map(all.map((one) => [one.id, one])).values()].sort(byTime);
  const next = new Map(ordered.toReversed().map((one) => [one.itemId, one]));
  const isNext = (one: Planned) => next.get(one.itemId) === one;
  return [...ordered.filter(isNext), ...ordered.filter((one) => !isNext(one))]
    .slice(0, notifications.limit)
    .sort(byTime);
}
