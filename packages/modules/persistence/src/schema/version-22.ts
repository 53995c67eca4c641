import { next } from './next';
import { schemaVersion21 } from './version-21';

export const schemaVersion22 = next(schemaVersion21, {
  realmDiaryNotificationSchedules: {
    name: 'RealmDiaryNotificationSchedules',
    primaryKey: 'id',
    properties: { id: 'string', type: 'string', schedules: 'RealmDiaryNotificationSchedule[]' },
  },
  realmDiaryNotificationSchedule: {
    name: 'RealmDiaryNotificationSchedule',
    primaryKey: 'id',
    properties: {
      id: 'string',
      when: 'string',
      notificationSchedule: 'RealmNotificationSchedule?',
    },
  },
});
