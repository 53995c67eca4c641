import { next } from './next';
import { schemaVersion33 } from './version-33';

export const schemaVersion34 = next(schemaVersion33, {
  realmCarePlanSection: {
    name: 'RealmCarePlanSection',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenCreated: 'string',
      whenUpdated: 'string',
      title: 'string',
      clinicalDescription: 'string',
    },
  },
  realmCarePlan: {
    name: 'RealmCarePlan',
    primaryKey: 'id',
    properties: { id: 'string', whenCreated: 'string', sections: 'RealmCarePlanSection[]' },
  },
});
