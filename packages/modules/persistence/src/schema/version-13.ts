import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeProductOptions, currentTime, forgetStatus, type OutboxRow, setAll } from './steps';
import { schemaVersion12 } from './version-12';

export const schemaVersion13 = next(schemaVersion12, {
  realmPatient: {
    add: { acknowledgedSendMessageNotice: 'string?', whenDischarged: 'string?' },
    remove: ['status'],
  },
  realmMessage: { add: { sentBy: 'string?', type: 'string' } },
  realmDraftMessageToClinic: {
    name: 'RealmDraftMessageToClinic',
    properties: { subject: 'string?', body: 'string?' },
  },
  realmSynchronisation: { add: { notFoundErrorCount: 'int' } },
});

const newNotificationIds = {
  'REINSTATED-AUTH-NOTIFICATION-IDENTIFIER': 'readmitted-patient-notification',
  'DISCHARGED-AUTH-NOTIFICATION-IDENTIFIER': 'discharged-patient-notification',
  'sync-failed-notification': 'sync-pending-notification',
};

const CLINIC_TO_PATIENT = 'UnidirectionalClinicToPatientOnly';

export const schemaVersion13MigrationFunction: MigrationFunction = (old, now) => {
  for (const patient of old.objects<{ status: string }>('RealmPatient')) {
    if (patient.status !== 'ACTIVE') now.update(patient, { whenDischarged: currentTime() });
  }
  for (const [id, newId] of Object.entries(newNotificationIds)) {
    setAll(now, 'RealmNotification', { id: newId }, { id });
  }
  setAll(now, 'RealmMessage', { type: 'FromClinic' });
  changeProductOptions(now, (options: { readonly messaging?: string }) => ({
    ...options,
    messaging: options.messaging === CLINIC_TO_PATIENT ? CLINIC_TO_PATIENT : 'Disabled',
  }));
  for (const row of now.objects<OutboxRow>('RealmSynchronisation')) {
    const notFound = row.statusCodeErrorCounts.findLast(({ statusCode }) => statusCode === 404);
    if (notFound) now.update(row, { notFoundErrorCount: notFound.count });
  }
  const refused = { synced: false, badRequestErrorCount: { from: 3 } };
  forgetStatus(now, 400, {}, refused);
  const values = { badRequestErrorCount: 0, lastErrorMessage: null };
  setAll(now, 'RealmSynchronisation', values, refused);
};
