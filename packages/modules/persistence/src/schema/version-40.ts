import { next } from './next';
import { schemaVersion39 } from './version-39';

export const schemaVersion40 = next(schemaVersion39, {
  realmBEPDayRecord: {
    name: 'RealmBEPDayRecord',
    primaryKey: 'id',
    properties: {
      id: 'string',
      patientTask: 'RealmPatientTask',
      day: 'string',
      exerciseRecords: 'RealmBEPDayRecordExercise[]',
    },
  },
  realmBEPDayRecordExercise: {
    name: 'RealmBEPDayRecordExercise',
    embedded: true,
    properties: { whenRecorded: 'string', exerciseIndex: 'int' },
  },
  realmCompletedReadContentPatientTask: {
    name: 'RealmCompletedReadContentPatientTask',
    primaryKey: 'patientTaskId',
    properties: {
      patientTaskId: 'string',
      patientTask: 'RealmPatientTask',
      whenRecorded: 'string',
      packageVersion: 'int',
    },
  },
  realmCompletedGeneralPatientTask: {
    name: 'RealmCompletedGeneralPatientTask',
    primaryKey: 'patientTaskId',
    properties: {
      patientTaskId: 'string',
      patientTask: 'RealmPatientTask',
      whenRecorded: 'string',
    },
  },
  realmFlareAffectedJoint: { embedded: true },
  realmMedicinalProductDosage: { embedded: true },
  realmMedicinalProductDosageDrug: { embedded: true },
  realmMedicinalProductDosageMeasure: { embedded: true },
  realmMedicationScheduledAdministrations: { embedded: true },
  realmMessageAttachment: { embedded: true },
  realmStatusCodeErrorCount: { embedded: true },
  realmCarer: { embedded: true },
  realmMedicinalProductForm: { primaryKey: 'id' },
  realmMedicinalProductRoute: { primaryKey: 'id' },
  schema014AdministrationWithPotentiallyBadRecordedAt: {
    name: 'Schema014AdministrationWithPotentiallyBadRecordedAt',
    primaryKey: 'id',
    properties: { id: 'string' },
  },
  schema040OrphanedFlareAffectedJoint: {
    name: 'Schema040OrphanedFlareAffectedJoint',
    properties: { jointCategory: 'string', swollen: 'bool', tender: 'bool' },
  },
  schema040OrphanedMessageAttachment: {
    name: 'Schema040OrphanedMessageAttachment',
    properties: { type: 'string', json: 'string' },
  },
  schema040OrphanedStatusCodeErrorCount: {
    name: 'Schema040OrphanedStatusCodeErrorCount',
    properties: { statusCode: 'int', count: 'int' },
  },
  schema040OrphanedCarers: {
    name: 'Schema040OrphanedCarers',
    properties: { personId: 'string', personName: 'string', isPrimary: 'bool' },
  },
});
