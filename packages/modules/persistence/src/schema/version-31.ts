import { next } from './next';
import { schemaVersion30 } from './version-30';

export const schemaVersion31 = next(schemaVersion30, {
  realmKeyValueItem: {
    name: 'RealmKeyValueItem',
    primaryKey: 'key',
    properties: { key: 'string', value: 'string' },
  },
  realmDiary: {
    add: { diaryEntries: 'RealmDiaryEntry[]', targetDuration: 'string?' },
    remove: ['entries'],
  },
  realmFinishedDiary: {
    add: { diaryEntries: 'RealmDiaryEntry[]', targetDuration: 'string?' },
    remove: ['entries'],
  },
});
