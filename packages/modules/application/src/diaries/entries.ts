import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { StoredDiary, StoredDiaryEntry } from '@ql/persistence/diaries';
import { diariesActions } from '@ql/state/diaries';
import { put } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { activeDiary } from './active-diary';
import { entryAdded, entryDeleted, entryUpdated } from './analytics';

/** After damage to the database the state holds what is stored no more. */
function refuseLost(isStored: boolean) {
  if (!isStored) throw new IllegalStateError('The database has lost the diary or its entry');
}

/** Each change is done within its dispatch, so they keep their order. */
export function* keepEntries({ database }: Pick<SagaDependencies, 'database'>) {
  yield* answer(diariesActions.addEntries, 'every', function* ({ diaryId, entries }) {
    const diary = yield* activeDiary(diaryId);
    const rows = entries.map((entry) => StoredDiaryEntry.from(entry));
    database.write(() => refuseLost(database.append(StoredDiary, diaryId, 'diaryEntries', rows)));
    for (const entry of entries) yield* put(entryAdded(diary, entry));
    return { diaryId, addedEntries: entries };
  });

  yield* answer(diariesActions.updateEntries, 'every', function* ({ diaryId, entries }) {
    const diary = yield* activeDiary(diaryId);
    const known = new Set(diary.entries.map(({ id }) => id));
    if (!entries.every(({ id }) => known.has(id))) {
      throw new IllegalStateError(
        `Asked to update ${entries.length} entries in a diary but not all entries were found in the diary`,
      );
    }
    database.write(() => {
      for (const entry of entries) {
        refuseLost(database.set(StoredDiaryEntry, entry.id, StoredDiaryEntry.from(entry)));
      }
    });
    for (const entry of entries) yield* put(entryUpdated(diary, entry));
    return { diaryId, updatedEntries: entries };
  });

  yield* answer(diariesActions.deleteEntries, 'every', function* ({ diaryId, entryIds }) {
    const diary = yield* activeDiary(diaryId);
    const deleted = diary.entries.filter(({ id }) => entryIds.includes(id));
    if (deleted.length < entryIds.length) {
      reportError(
        new IllegalStateError(
          `Asked to delete ${entryIds.length} from diary but only found ${deleted.length} of them`,
        ),
      );
    }
    // They leave the diary's list by themselves.
    const rows = database.objects(StoredDiaryEntry, {
      where: { id: { in: deleted.map(({ id }) => id) } },
    });
    database.write(() => database.delete(rows));
    for (const entry of deleted) yield* put(entryDeleted(diary, entry));
    return { diaryId, deletedEntryIds: entryIds };
  });
}
