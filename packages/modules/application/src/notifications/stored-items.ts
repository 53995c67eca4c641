import { LocalDateTime, type Clock } from '@ql/core/dates';
import type { NotificationSource } from '@ql/domain/notifications';
import type { Database } from '@ql/persistence/database';
import {
  RealmNotification,
  RealmNotificationSchedule,
  RealmSnoozedScheduledNotification,
} from '@ql/persistence/notifications';

export interface StoredItem {
  readonly id: string;
  /** Throws when the record is broken. */
  readonly read: () => NotificationSource;
}

/** Times are stored as texts that sort like the times. */
const nowAsText = (clock: Clock) => LocalDateTime.now(clock).toString();

export const storedIds = (realm: Database): readonly string[] =>
  [...realm.objects(RealmNotification), ...realm.objects(RealmNotificationSchedule)].map(
    ({ id }) => id,
  );

/** All that the operating system is to remind of. */
export function externalItems(realm: Database, clock: Clock): readonly StoredItem[] {
  const now = nowAsText(clock);
  const single = realm.objects(RealmNotification, {
    where: { route: 'External', when: { from: now } },
  });
  const repeated = realm.objects(RealmNotificationSchedule, { where: { route: 'External' } });
  const snoozed = realm.objects(RealmSnoozedScheduledNotification, {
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

export function dueInApplication(realm: Database, clock: Clock) {
  const now = nowAsText(clock);
  const stored = realm.objects(RealmNotification, { where: { route: 'Internal' } });
  return stored.filter(({ when }) => when <= now);
}

export function removeExpired(realm: Database, clock: Clock) {
  const expired = { before: nowAsText(clock) };
  realm.write(() => {
    realm.delete(realm.objects(RealmNotification, { where: { when: expired } }));
    realm.delete(
      realm.objects(RealmSnoozedScheduledNotification, { where: { snoozedUntil: expired } }),
    );
  });
}
