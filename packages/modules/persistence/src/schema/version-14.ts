import { next } from './next';
import { schemaVersion13 } from './version-13';

export const schemaVersion14 = next(schemaVersion13, {
  realmPatient: { add: { appIntroDismissedOrAcknowledged: 'string?' } },
  realmNotification: { add: { type: 'string' } },
  realmNotificationSchedule: { add: { type: 'string' } },
  realmMedicationAdministrationWithPotentiallyBadRecordedAt: {
    name: 'RealmMedicationAdministrationWithPotentiallyBadRecordedAt',
    primaryKey: 'id',
    properties: { id: 'string' },
  },
});
