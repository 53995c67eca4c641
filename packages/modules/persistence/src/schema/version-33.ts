import { next } from './next';
import { schemaVersion32 } from './version-32';

export const schemaVersion33 = next(schemaVersion32, {
  realmAppReport: {
    name: 'RealmAppReport',
    primaryKey: 'id',
    properties: { id: 'string', type: 'string', whenCreated: 'string', data: 'string' },
  },
  realmTrackingDiaryEntry: { remove: ['latestRevisionWhen_asEpochMillisForQueries'] },
});
