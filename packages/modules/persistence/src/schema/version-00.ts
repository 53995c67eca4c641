import type { SchemaMap } from './next';

export const schemaVersion0 = {
  realmAssessmentSchedule: {
    name: 'RealmAssessmentSchedule',
    primaryKey: 'type',
    properties: { type: 'string', start: 'string' },
  },
  realmAssessmentScore: {
    name: 'RealmAssessmentScore',
    properties: {
      value: 'double',
      minimum: 'double',
      maximum: 'double',
      assessment: 'RealmCompletedAssessment.score',
    },
  },
  realmQuarroJWT: { name: 'RealmQuarroJWT', properties: { value: 'string' } },
  realmClinic: {
    name: 'RealmClinic',
    primaryKey: 'id',
    properties: {
      id: 'string',
      name: 'string',
      address: 'string[]',
      logo: 'string',
      emailAddress: 'string?',
      telephoneNumber: 'string?',
      patient: 'RealmPatient.clinic',
    },
  },
  realmCompletedAssessment: {
    name: 'RealmCompletedAssessment',
    primaryKey: 'id',
    properties: {
      id: 'string',
      type: 'string',
      whenCompleted: 'string',
      responses: 'string',
      score: 'RealmAssessmentScore',
    },
  },
  realmCredentials: {
    name: 'RealmCredentials',
    properties: { username: 'string', password: 'string' },
  },
  realmFlare: {
    name: 'RealmFlare',
    primaryKey: 'id',
    properties: {
      id: 'string',
      startedAt: 'string',
      reportedAt: 'string',
      affectedJoints: 'RealmFlareAffectedJoint[]',
      medicationInformation: 'string?',
      relatedInformation: 'string?',
    },
  },
  realmFlareAffectedJoint: {
    name: 'RealmFlareAffectedJoint',
    properties: {
      jointCategory: 'string',
      swollen: 'bool',
      tender: 'bool',
      flare: 'RealmFlare.affectedJoints',
    },
  },
  realmPackage: {
    name: 'RealmPackage',
    primaryKey: 'id',
    properties: { id: 'string', version: 'int', json: 'string' },
  },
  realmPatient: {
    name: 'RealmPatient',
    primaryKey: 'id',
    properties: { id: 'string', clinic: 'RealmClinic', user: 'RealmUser.patient' },
  },
  realmSynchronisation: {
    name: 'RealmSynchronisation',
    primaryKey: 'id',
    properties: {
      id: 'int',
      itemType: 'string',
      localId: 'string',
      synced: { type: 'bool', indexed: true },
      completed: 'string?',
      lastAttempted: 'string?',
      remoteId: 'string?',
      statusCodeErrorCounts: 'RealmStatusCodeErrorCount[]',
      connectionErrorCount: 'int',
      unknownErrorCount: 'int',
      badRequestErrorCount: 'int',
      lastErrorMessage: 'string?',
    },
  },
  realmStatusCodeErrorCount: {
    name: 'RealmStatusCodeErrorCount',
    properties: { statusCode: 'int', count: 'int' },
  },
  realmUser: {
    name: 'RealmUser',
    primaryKey: 'id',
    properties: { id: 'string', preferredName: 'string', patient: 'RealmPatient?' },
  },
} satisfies SchemaMap;
