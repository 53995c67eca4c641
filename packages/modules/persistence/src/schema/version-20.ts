import { next } from './next';
import { schemaVersion19 } from './version-19';

export const schemaVersion20 = next(schemaVersion19, {
  realmSnoozedScheduledNotification: {
    name: 'RealmSnoozedScheduledNotification',
    primaryKey: 'id',
    properties: {
      id: 'string',
      snoozedUntil: 'string',
      notificationSchedule: 'RealmNotificationSchedule',
    },
  },
});
