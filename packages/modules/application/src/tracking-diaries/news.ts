import { UnsyncedItemError } from '@ql/domain/communication';
import {
  mergePlans,
  mergeRevisions,
  type TrackingDiaryEntry,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import { isTrackingDiaryEntry, type ReceivedTrackingDiaryEntry } from '@ql/api/tracking-diaries';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import {
  StoredTrackingDiary,
  StoredTrackingDiaryEntry,
  storeTrackingDiaryEntry,
} from '@ql/persistence/tracking-diaries';
import { trackingDiariesActions } from '@ql/state/tracking-diaries';
import { call } from 'typed-redux-saga';

import { selectReadySession, selectUser } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { storeDiary } from './reminders';
import { storedDiary, storedDiaryOf } from './stored-diary';

/** Brings what the others have done on their phones. */
export function* answerForNews({ database, clock, apiClients }: SagaDependencies) {
  const platform = apiClients.trackingDiaries;

  /** Nothing for an entry that is not new, and not changed. */
  function merged(received: ReceivedTrackingDiaryEntry): readonly TrackingDiaryEntry[] {
    const known = database.object(StoredTrackingDiaryEntry, received.id)?.toDomainObject(clock);
    if (!isTrackingDiaryEntry(received)) {
      return known && !known.removed ? [{ ...known, removed: received.removed }] : [];
    }
    if (!known) return [received];
    const entry = mergeRevisions(known, received.revisions);
    return entry.revisions.length > known.revisions.length ? [entry] : [];
  }

  function storeEntries(diaryId: string, entries: readonly TrackingDiaryEntry[]) {
    const diary = database.object(StoredTrackingDiary, diaryId);
    if (!diary) return;
    for (const entry of entries) storeTrackingDiaryEntry(database, diary, entry);
  }

  function merge(
    id: string,
    latestKnownPlatformUpdateNumber: number | undefined,
    received: readonly WeeklyTrackingPlan[],
    receivedEntries: readonly ReceivedTrackingDiaryEntry[],
  ) {
    const before = storedDiary(database, clock, id);
    const plans = mergePlans(before.plans, received);
    const updatedEntries = receivedEntries.flatMap(merged);
    const hasNewPlans = plans.length > before.plans.length;
    const isNumberKnown =
      before.latestKnownPlatformUpdateNumber === latestKnownPlatformUpdateNumber;
    if (isNumberKnown && !hasNewPlans && updatedEntries.length === 0) {
      return { diary: before, updatedEntries, hasNewPlans };
    }
    return database.write(() => {
      const diary = storeDiary(database, clock, {
        ...before,
        plans,
        latestKnownPlatformUpdateNumber,
      });
      storeEntries(id, updatedEntries);
      return { diary, updatedEntries, hasNewPlans };
    });
  }

  yield* answer(trackingDiariesActions.retrieveDiaryUpdates, 'sequential', function* (id) {
    const diary = storedDiary(database, clock, id);
    const [start] = database.objects(StoredSynchronisation, {
      where: { itemType: 'TrackingDiary_Start', localId: id, synced: false },
    });
    if (start) {
      throw new UnsyncedItemError(
        `Cannot retrieve diary updates yet, diary ${id} has not yet been synced to the QL Platform`,
      );
    }
    const session = yield* selectReadySession(clock);
    const news = yield* call(platform.getTrackingDiaryUpdates, diary, ...session);
    yield* selectUser();
    return merge(id, ...news);
  });

  yield* answer(trackingDiariesActions.retrieveNewDiary, 'every', function* (type) {
    const session = yield* selectReadySession(clock);
    const summary = yield* call(platform.getNewTrackingDiarySummary, type, ...session);
    if (!summary) return {};
    const [received, newEntries] = yield* call(platform.getNewTrackingDiary, summary, ...session);
    yield* selectUser();
    // Meanwhile it may have been started here, or come by another request.
    const known = storedDiaryOf(database, type);
    if (known) return { newDiary: known.toDomainObject(clock) };
    return database.write(() => {
      const newDiary = storeDiary(database, clock, received);
      storeEntries(newDiary.id, newEntries);
      return { newDiary, newEntries };
    });
  });
}
