import type { Migration, MigrationFunction } from '../database/migration';
import { next } from './next';
import { currentTime, type OutboxRow, queue, setAll } from './steps';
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

/** The platform takes the end of a diary only after its start. */
function queueMissingStarts(now: Migration) {
  const rowsOf = (where: { itemType: string; synced?: boolean }) =>
    now.objects<OutboxRow>('RealmSynchronisation', { where });
  const started = new Set(rowsOf({ itemType: 'Diary_Started' }).map(({ localId }) => localId));
  for (const row of rowsOf({ itemType: 'Diary_Finished', synced: false })) {
    const { localId } = row;
    if (started.has(localId)) continue;
    queue(now, { itemType: 'Diary_Started', localId, whenCreated: currentTime() });
    queue(now, { itemType: 'Diary_Finished', localId, whenCreated: currentTime() });
    now.delete(row);
  }
}

export const schemaVersion31MigrationFunction: MigrationFunction = (old, now) => {
  for (const type of ['RealmDiary', 'RealmFinishedDiary']) {
    for (const diary of old.objects<{ entries: readonly object[] }>(type)) {
      now.update(diary, { diaryEntries: diary.entries });
    }
  }
  queueMissingStarts(now);
  setAll(now, 'RealmNotificationSchedule', { type: 'ExerciseSession' }, { type: 'Exercise' });
};
