import { next } from './next';
import { schemaVersion9 } from './version-09';

export const schemaVersion10 = next(schemaVersion9, {
  realmProduct: null,
  realmNotification: { add: { actionURL: 'string?' } },
  realmNotificationSchedule: { add: { actionURL: 'string?' } },
  realmAssignedProduct: {
    name: 'RealmAssignedProduct',
    primaryKey: 'id',
    properties: { id: 'string', name: 'string', logo: 'string', newlyAssigned: 'bool' },
  },
});
