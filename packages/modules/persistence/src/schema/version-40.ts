import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { schemaVersion39 } from './version-39';
import { keepOrphans, reportOrphans } from './version-40-orphans';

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

interface Identified {
  readonly id: string;
}

interface Product {
  readonly dosages: readonly object[];
  readonly form: Identified | null;
  readonly routes: readonly Identified[];
}

function firstOfEachId(now: Migration, type: string) {
  const kept = new Map<string, Identified>();
  for (const object of now.objects<Identified>(type)) {
    if (kept.has(object.id)) now.delete(object);
    else kept.set(object.id, object);
  }
  return kept;
}

/** Each product brought copies of its own. From now on their ids are keys, and products share them. */
function shareFormsAndRoutes(now: Migration) {
  const products = now.objects<Product>('RealmMedicinalProduct');
  const forms = firstOfEachId(now, 'RealmMedicinalProductForm');
  const routes = firstOfEachId(now, 'RealmMedicinalProductRoute');
  for (const product of products) {
    now.update(product, {
      form: forms.get(product.form?.id ?? ''),
      routes: product.routes.map(({ id }) => routes.get(id)),
      // Embedded from now on. Here they need no second change of each product.
      dosages: product.dosages,
    });
  }
}

export const schemaVersion40MigrationFunction: MigrationFunction = (old, now) => {
  const type = 'RealmMedicationAdministrationWithPotentiallyBadRecordedAt';
  for (const { id } of old.objects<Identified>(type)) {
    now.create('Schema014AdministrationWithPotentiallyBadRecordedAt', { id });
  }
  shareFormsAndRoutes(now);
  keepOrphans(old, now);
  reportOrphans(now);
};
