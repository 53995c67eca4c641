import type { Database } from '@ql/persistence/database';
import { StoredNotificationSchedule } from '@ql/persistence/notifications';

/** As if the phone had lost when they begin. */
export const damageReminders = (database: Database) =>
  database.write(() => {
    for (const row of database.objects(StoredNotificationSchedule)) {
      database.update(row, { start: '' });
    }
  });
