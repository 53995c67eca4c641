import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { setAll } from './steps';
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

interface Reminded {
  readonly notificationSchedule: object | null;
}

interface ScheduledAdministration {
  readonly notificationSchedules: readonly object[];
}

interface Message {
  readonly notification: object | null;
}

interface Administration {
  readonly id: string;
  readonly scheduleId: string | null;
}

const aboutTheUser = [
  'sync-pending-notification',
  'NEW_PRODUCTS',
  'discharged-patient-notification',
  'readmitted-patient-notification',
];

export const schemaVersion14MigrationFunction: MigrationFunction = (old, now) => {
  for (const { notificationSchedule } of now.objects<Reminded>('RealmAssessmentSchedule')) {
    if (notificationSchedule) now.update(notificationSchedule, { type: 'Assessment' });
  }
  const doses = now.objects<ScheduledAdministration>('RealmMedicationScheduledAdministration');
  for (const schedule of doses.flatMap(({ notificationSchedules }) => notificationSchedules)) {
    now.update(schedule, { type: 'Medication' });
  }
  for (const { notification } of now.objects<Message>('RealmMessage')) {
    if (notification) now.update(notification, { type: 'Message' });
  }
  setAll(now, 'RealmNotificationSchedule', { type: 'Goal' }, { id: 'GOALS' });
  setAll(now, 'RealmNotificationSchedule', { type: 'Measure' }, { id: 'QLRA-GRIP-STRENGTH' });
  const where = (beginsWith: string) => ({ id: { beginsWith } });
  setAll(now, 'RealmNotification', { type: 'Measure' }, where('MEASUREMENT-TYPE::'));
  setAll(now, 'RealmNotification', { type: 'Troubleshooting' }, where('NTDT_ID-'));
  setAll(now, 'RealmNotification', { type: 'User' }, { id: { in: aboutTheUser } });

  const administrations = old.objects<Administration>('RealmMedicationAdministration', {
    where: { scheduleId: null },
  });
  for (const { id } of administrations) {
    now.create('RealmMedicationAdministrationWithPotentiallyBadRecordedAt', { id });
  }
};
