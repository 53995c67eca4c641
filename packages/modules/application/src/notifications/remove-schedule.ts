import type { Database } from '@ql/persistence/database';
import {
  StoredSnoozedScheduledNotification,
  type StoredNotificationSchedule,
} from '@ql/persistence/notifications';

type StoredSchedule = Omit<StoredNotificationSchedule, 'toDomainObject'>;

/** Takes part in a write of the caller's. What was put off until later goes too. */
export function removeNotificationSchedule(database: Database, schedule: StoredSchedule) {
  database.delete(
    database.objects(StoredSnoozedScheduledNotification, {
      where: { notificationSchedule: schedule },
    }),
  );
  database.delete(schedule);
}
