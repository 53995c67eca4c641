import { LocalDateTime, type Clock } from '@ql/core/dates';
import type { NotificationSource } from '@ql/domain/notifications';
import type { Database } from '@ql/persistence/database';
import {
  StoredNotification,
  StoredNotificationSchedule,
  StoredSnoozedScheduledNotification,
} from '@ql/persistence/notifications';

export interface StoredItem {
  readonly id: string;
  /** Throws when the record is broken. */
  readonly read: () => NotificationSource;
}

/** Times are stored as texts that sort like the times. */
const nowAsText = (clock: Clock) => LocalDateTime.now(clock).toString();

export const storedIds = (database: Database): readonly string[] =>
  [...database.objects(StoredNotification), ...database.objects(StoredNotificationSchedule)].map(
    ({ id }) => id,
  );

/** All that the operating system is to remind of. */
export function externalItems(database: Database, clock: Clock): readonly StoredItem[] {
  const now = nowAsText(clock);
  const single = database.objects(StoredNotification, {
    where: { route: 'External', when: { from: now } },
  });
  const repeated = database.objects(StoredNotificationSchedule, { where: { route: 'External' } });
  const snoozed = database.objects(StoredSnoozedScheduledNotification, {
    where: { snoozedUntil: { from: now }, notificationSchedule: { notNull: true } },
  });
  return [
    ...single.map((row) => ({ id: row.id, read: () => row.toDomainObject() })),
    ...repeated.map((row) => ({ id: row.id, read: () => row.toDomainObject(clock) })),
    ...snoozed
      .filter(({ notificationSchedule }) => notificationSchedule.route === 'External')
      .map((row) => ({ id: row.id, read: () => row.toDomainObject(clock) })),
  ];
}

export function dueInApplication(database: Database, clock: Clock) {
  const now = nowAsText(clock);
  const stored = database.objects(StoredNotification, { where: { route: 'Internal' } });
  return stored.filter(({ when }) => when <= now);
}

export function removeExpired(database: Database, clock: Clock) {
  const past = { before: nowAsText(clock) };
  const expired = [
    ...database.objects(StoredNotification, { where: { when: past } }),
    ...database.objects(StoredSnoozedScheduledNotification, { where: { snoozedUntil: past } }),
  ];
  if (expired.length > 0) database.write(() => database.delete(expired));
}
