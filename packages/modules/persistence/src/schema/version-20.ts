import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { forgetStatus } from './steps';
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

const TAG = 'LOCAL::';

function removeTag(now: Migration, type: string, field: 'start' | 'when') {
  const where = { [field]: { beginsWith: TAG } };
  for (const object of now.objects<Record<string, string>>(type, { where })) {
    now.update(object, { [field]: object[field]?.slice(TAG.length) });
  }
}

export const schemaVersion20MigrationFunction: MigrationFunction = (_, now) => {
  forgetStatus(now, 409, { abandoned: false, lastErrorMessage: null });
  removeTag(now, 'RealmNotificationSchedule', 'start');
  removeTag(now, 'RealmNotification', 'when');
};
