import type { Database } from '@ql/persistence/database';
import {
  RealmSnoozedScheduledNotification,
  type RealmNotificationSchedule,
} from '@ql/persistence/notifications';

type StoredSchedule = Omit<RealmNotificationSchedule, 'toDomainObject'>;

/** Takes part in a write of the caller's. What was put off until later goes too. */
export function removeNotificationSchedule(realm: Database, schedule: StoredSchedule) {
  realm.delete(
    realm.objects(RealmSnoozedScheduledNotification, { where: { notificationSchedule: schedule } }),
  );
  realm.delete(schedule);
}
