import { next } from './next';
import { schemaVersion8 } from './version-08';

export const schemaVersion9 = next(schemaVersion8, {
  realmInvoluntaryEvent: {
    name: 'RealmInvoluntaryEvent',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenRecorded: 'string',
      whenOccurred: 'string',
      type: 'string',
      responses: 'string',
    },
  },
});
