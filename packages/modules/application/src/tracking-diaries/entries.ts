import { LocalDate, ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { ifReadable } from '@ql/core/reporting';
import { SyncItemType } from '@ql/domain/outbox';
import { amended } from '@ql/domain/tracking-diaries';
import { recordForPlatform } from '@ql/persistence/outbox';
import {
  entriesBetween,
  StoredTrackingDiary,
  StoredTrackingDiaryEntry,
  storeTrackingDiaryEntry,
} from '@ql/persistence/tracking-diaries';
import { trackingDiariesActions } from '@ql/state/tracking-diaries';

import { selectUser } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer, answerForRecords, readAll } from '../workflows';

/** Today tells of appointments, and an injection shows the sites before it. */
const LATEST_DAYS = 14;

/** What patient and carers record. Nothing is ever deleted: each change is a revision, or a removal. */
export function* answerForEntries(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;
  /** The diaries of which damaged entries were asked for. Once is enough: the platform may lack them, too. */
  const askedAgain = new Set<string>();

  /** A damaged entry may have lost its diary, too. */
  function askAgain(trackingDiary: StoredTrackingDiaryEntry['trackingDiary'] | null) {
    if (!trackingDiary || askedAgain.has(trackingDiary.id)) return;
    askedAgain.add(trackingDiary.id);
    // Without a number the platform sends everything.
    const latestKnownPlatformUpdateNumber = null;
    database.write(() => database.update(trackingDiary, { latestKnownPlatformUpdateNumber }));
  }

  const restore = (rows: readonly StoredTrackingDiaryEntry[]) =>
    rows
      .filter(({ whenRemoved }) => !whenRemoved)
      .flatMap((row) => {
        const entry = ifReadable(row, () => row.toDomainObject());
        if (!entry) askAgain(row.trackingDiary);
        return entry ?? [];
      });

  yield* answerForRecords(
    trackingDiariesActions.loadEntries,
    () => restore(entriesBetween(database, LocalDate.now(clock).minusDays(LATEST_DAYS))),
    function* () {
      const { loadEntries } = trackingDiariesActions;
      const entries = yield* readAll(dependencies, StoredTrackingDiaryEntry, loadEntries, restore);
      // Somebody may have removed one since it was read.
      const gone = database.objects(StoredTrackingDiaryEntry, {
        where: { whenRemoved: { notNull: true } },
        without: 'revisions',
      });
      const ids = new Set(gone.map(({ id }) => id));
      return entries.filter(({ id }) => !ids.has(id));
    },
  );

  yield* answer(trackingDiariesActions.addEntry, 'every', function* (entry) {
    const { id, trackingDiary } = entry;
    const diary = database.object(StoredTrackingDiary, trackingDiary.id);
    if (!diary) {
      throw new IllegalStateError(`No Active Tracking Diary found for ID ${trackingDiary.id}`);
    }
    if (database.object(StoredTrackingDiaryEntry, id)) {
      throw new IllegalStateError(
        `Existing Tracking Diary Entry found with ID ${id} when trying to create a new entry`,
      );
    }
    recordForPlatform(database, clock, (queue) => {
      storeTrackingDiaryEntry(database, diary, entry);
      queue(SyncItemType.TrackingDiaryEntry_New, id);
    });
    return entry;
  });

  yield* answer(trackingDiariesActions.updateEntry, 'every', function* ({ entryId, revision }) {
    const row = database.object(StoredTrackingDiaryEntry, entryId);
    if (!row) {
      throw new IllegalStateError(
        `Could not update entry because entry of ID ${entryId} does not exist`,
      );
    }
    const entry = amended(row.toDomainObject(), revision);
    recordForPlatform(database, clock, (queue) => {
      storeTrackingDiaryEntry(database, row.trackingDiary, entry);
      const [{ whenCreated }] = entry.revisions;
      queue(SyncItemType.TrackingDiaryEntry_Revision, entryId, whenCreated);
    });
    return entry;
  });

  yield* answer(trackingDiariesActions.removeEntry, 'every', function* (id) {
    const { identity } = yield* selectUser();
    const row = database.object(StoredTrackingDiaryEntry, id);
    if (!row) {
      throw new IllegalStateError(
        `No Tracking Diary Entry found with ID ${id} when trying to remove an existing entry`,
      );
    }
    const before = row.toDomainObject();
    // Somebody else was faster.
    if (before.removed) return before;
    const removed = { removedBy: identity, whenRemoved: ZonedDateTime.now(clock) };
    const entry = { ...before, removed };
    recordForPlatform(database, clock, (queue) => {
      storeTrackingDiaryEntry(database, row.trackingDiary, entry);
      queue(SyncItemType.TrackingDiaryEntry_Removed, id);
    });
    return entry;
  });
}
