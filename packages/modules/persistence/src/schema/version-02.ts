import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { schemaVersion1 } from './version-01';

export const schemaVersion2 = next(schemaVersion1, {
  realmMessage: {
    name: 'RealmMessage',
    primaryKey: 'id',
    properties: {
      id: 'string',
      sentBy: 'string',
      whenSent: 'string',
      whenFirstOpened: 'string?',
      body: 'string',
    },
  },
});

export const schemaVersion2MigrationFunction: MigrationFunction = (_, now) =>
  now.delete(now.objects('RealmPackage'));
