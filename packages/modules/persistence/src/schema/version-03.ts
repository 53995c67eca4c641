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
