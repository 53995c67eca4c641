import { IllegalStateError } from '@ql/core/errors';
import { random } from '@ql/platform/random';

import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { schemaVersion2 } from './version-02';

export const schemaVersion3 = next(schemaVersion2, {
  realmMedicationSchedule: {
    name: 'RealmMedicationSchedule',
    primaryKey: 'id',
    properties: {
      id: 'string',
      startDate: 'string',
      medicinalProduct: 'RealmMedicinalProduct',
      endDate: 'string?',
      scheduledAdministration: 'RealmMedicationScheduledAdministration',
    },
  },
  realmMedicationScheduledAdministrations: {
    name: 'RealmMedicationScheduledAdministration',
    properties: {
      kind: 'string',
      time: 'string?',
      times: 'string?[]',
      numberOfWeeks: 'int?',
      startDate: 'string?',
      quantity: 'float?',
      notificationSchedules: 'RealmNotificationSchedule[]',
    },
  },
  realmMedicationAdministration: {
    name: 'RealmMedicationAdministration',
    primaryKey: 'id',
    properties: {
      id: 'string',
      medicinalProduct: 'RealmMedicinalProduct',
      recordedAt: 'string',
      takenAt: 'string?',
      scheduledAt: 'string?',
      scheduleId: 'string?',
      quantity: 'float?',
    },
  },
  realmMedicationMissedAdministration: {
    name: 'RealmMedicationMissedAdministration',
    primaryKey: 'id',
    properties: {
      id: 'string',
      medicinalProduct: 'RealmMedicinalProduct',
      recordedAt: 'string',
      scheduledAt: 'string',
      scheduleId: 'string',
      quantity: 'float?',
    },
  },
  realmMedicinalProductAlias: {
    name: 'RealmMedicinalProductAlias',
    primaryKey: 'id',
    properties: { id: 'string', name: 'string', medicinalProduct: 'RealmMedicinalProduct' },
  },
  realmMedicinalProduct: {
    name: 'RealmMedicinalProduct',
    primaryKey: 'id',
    properties: {
      id: 'string',
      sourceId: 'string',
      sourceVersion: 'string',
      sourceIdentifier: 'string',
      name: 'string',
      dosages: 'RealmMedicinalProductDosage[]',
      form: 'RealmMedicinalProductForm',
      routes: 'RealmMedicinalProductRoute[]',
    },
  },
  realmMedicinalProductDosage: {
    name: 'RealmMedicinalProductDosage',
    properties: {
      measure: 'RealmMedicinalProductDosageMeasure?',
      drug: 'RealmMedicinalProductDosageDrug',
    },
  },
  realmMedicinalProductDosageMeasure: {
    name: 'RealmMedicinalProductDosageMeasure',
    properties: { amount: 'double', unit: 'string' },
  },
  realmMedicinalProductDosageDrug: {
    name: 'RealmMedicinalProductDosageDrug',
    properties: { name: 'string' },
  },
  realmMedicinalProductUnit: {
    name: 'RealmMedicinalProductUnit',
    properties: { id: 'string', name: 'string' },
  },
  realmMedicinalProductForm: {
    name: 'RealmMedicinalProductForm',
    properties: { id: 'string', name: 'string' },
  },
  realmMedicinalProductRoute: {
    name: 'RealmMedicinalProductRoute',
    properties: { id: 'string', name: 'string' },
  },
  realmUserMedicationName: {
    name: 'RealmUserMedicationName',
    primaryKey: 'id',
    properties: { id: 'string', name: 'string', medicinalProduct: 'RealmMedicinalProduct' },
  },
  realmNotification: {
    name: 'RealmNotification',
    primaryKey: 'id',
    properties: {
      id: 'string',
      when: 'string',
      route: 'string',
      actionURL: 'string',
      userDismissible: 'bool',
    },
  },
  realmNotificationSchedule: {
    name: 'RealmNotificationSchedule',
    primaryKey: 'id',
    properties: {
      id: 'string',
      frequency: 'string',
      start: 'string',
      route: 'string',
      actionURL: 'string',
      userDismissible: 'bool',
    },
  },
  realmMessage: { add: { notification: 'RealmNotification?' } },
  realmAssessmentSchedule: {
    primaryKey: 'id',
    add: { id: 'string', notificationSchedule: 'RealmNotificationSchedule?' },
  },
  realmEpisode: {
    name: 'RealmEpisode',
    primaryKey: 'id',
    properties: {
      id: 'string',
      startedAt: 'string',
      reportedAt: 'string',
      related: 'RealmEpisodeRelatedData[]',
      additionalInformation: 'string?',
    },
  },
  realmEpisodeRelatedData: {
    name: 'RealmEpisodeRelatedData',
    primaryKey: 'id',
    properties: { id: 'string', type: 'string', linkType: 'string', relatedId: 'string' },
  },
  realmMeasurement: {
    name: 'RealmMeasurement',
    primaryKey: 'id',
    properties: { id: 'string', type: 'string', whenCompleted: 'string', values: 'string' },
  },
  realmSynchronisation: { add: { location: 'string?' }, remove: ['remoteId'] },
  realmProductFeatures: { name: 'RealmProductFeatures', properties: { json: 'string' } },
});

const MEASURES_GRIP_STRENGTH = '5b0f3c1e-6a53-4f0d-9a55-2f6f2c1d7e84';

/** The ids of the first clinics that had the application. */
export const rheumatologyClinics = ['BRAMLEIGHRHEUMATOLOGY', MEASURES_GRIP_STRENGTH];

const newTypes = new Map([
  ['Rapid3', 'RAPID3'],
  ['HaqDi', 'HAQ-DI'],
]);

function newTypeOf({ type }: { readonly type: string }): string {
  const newType = newTypes.get(type);
  if (!newType) throw new IllegalStateError(`Unhandled AssessmentType key ${type}`);
  return newType;
}

const folders = new Map([
  ['Flare', 'conditions/rheumatoid-arthritis/flares'],
  ['CompletedAssessment', 'completed-assessments'],
]);

function createProductFeatures(now: Migration) {
  const [clinic] = now.objects<{ id: string }>('RealmClinic', { limit: 1 });
  if (!clinic || !rheumatologyClinics.includes(clinic.id)) return;
  const features = {
    assessment: ['RHEUMATOID-ARTHRITIS-FLARE', 'RAPID3', 'HAQ-DI', 'JOINT-ASSESSMENT'],
    content: true,
    diary: false,
    episode: true,
    exercise: false,
    medication: true,
    message: true,
    qlra: { gripStrengthMeasurement: clinic.id === MEASURES_GRIP_STRENGTH },
  };
  now.create('RealmProductFeatures', { json: JSON.stringify(features) });
}

export const schemaVersion3MigrationFunction: MigrationFunction = (old, now) => {
  for (const schedule of now.objects<{ type: string }>('RealmAssessmentSchedule')) {
    now.update(schedule, { id: random.uuid(), type: newTypeOf(schedule) });
  }
  for (const assessment of now.objects<{ type: string }>('RealmCompletedAssessment')) {
    now.update(assessment, { type: newTypeOf(assessment) });
  }
  const [patient] = now.objects<{ id: string }>('RealmPatient', { limit: 1 });
  const rows = old.objects<{ itemType: string; remoteId: string | null }>('RealmSynchronisation');
  for (const row of rows) {
    const folder = folders.get(row.itemType);
    if (!folder) throw new IllegalStateError(`Unhandled SyncItemType: ${row.itemType}`);
    if (!row.remoteId) continue;
    const location = `patients/${patient?.id ?? '[UNKNOWN]'}/${folder}/${row.remoteId}`;
    now.update(row, { location });
  }
  createProductFeatures(now);
};
