import { ifReadable } from '@ql/core/reporting';
import { UnsyncedItemError } from '@ql/domain/communication';
import type { User } from '@ql/domain/people';
import type { QuarroJWT } from '@ql/domain/sign-in';
import {
  mergePlans,
  mergeRevisions,
  type TrackingDiary,
  type TrackingDiaryEntry,
} from '@ql/domain/tracking-diaries';
import { isTrackingDiaryEntry, type ReceivedTrackingDiaryEntry } from '@ql/api/tracking-diaries';
import {
  salvagedDiary,
  salvagedEntry,
  StoredTrackingDiary,
  StoredTrackingDiaryEntry,
} from '@ql/persistence/tracking-diaries';
import { trackingDiariesActions } from '@ql/state/tracking-diaries';

import { selectReadySession, selectUser } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer, fetched } from '../workflows';
import { storeDiary } from './reminders';
import { diaryRow, storeEntries, unsentStart } from './stored-diary';

/** Brings what the others have done on their phones. */
export function* answerForNews({ database, clock, apiClients }: SagaDependencies) {
  const platform = apiClients.trackingDiaries;
  let looks = 0;
  /** By the ids of the diaries. */
  const latestAnswered = new Map<string, number>();

  /** Nothing for an entry that is not new, not changed, and whole. */
  function merged(received: ReceivedTrackingDiaryEntry): readonly TrackingDiaryEntry[] {
    const row = database.object(StoredTrackingDiaryEntry, received.id);
    const known = ifReadable(row, salvagedEntry);
    if (!isTrackingDiaryEntry(received)) {
      return known && !known.removed ? [{ ...known, removed: received.removed }] : [];
    }
    if (!row) return [received];
    if (!known) {
      // Its amendments may not have been sent yet.
      const mended = { ...StoredTrackingDiaryEntry.from(received), revisions: row.revisions };
      const kept = ifReadable(mended, salvagedEntry) ?? received;
      return [mergeRevisions(kept, received.revisions)];
    }
    const entry = mergeRevisions(known, received.revisions);
    const isWhole = known.revisions.length === row.revisions.length;
    return isWhole && entry.revisions.length === known.revisions.length ? [] : [entry];
  }

  function merge(received: TrackingDiary, receivedEntries: readonly ReceivedTrackingDiaryEntry[]) {
    const { id, latestKnownPlatformUpdateNumber } = received;
    const row = diaryRow(database, id);
    const known = ifReadable(row, (one) => salvagedDiary(one, clock));
    // Its plans may not have been sent yet.
    const before =
      known ?? salvagedDiary({ ...StoredTrackingDiary.from(received), plans: row.plans }, clock);
    const plans = mergePlans(before.plans, received.plans);
    const updatedEntries = receivedEntries.flatMap(merged);
    const hasNewPlans = plans.length > before.plans.length;
    const isWhole = known?.plans.length === row.plans.length;
    const isNumberKnown =
      before.latestKnownPlatformUpdateNumber === latestKnownPlatformUpdateNumber;
    if (isWhole && isNumberKnown && !hasNewPlans && updatedEntries.length === 0) {
      return { diary: before, updatedEntries, hasNewPlans };
    }
    return database.write(() => {
      const diary = storeDiary(database, clock, {
        ...before,
        plans,
        latestKnownPlatformUpdateNumber,
      });
      storeEntries(database, id, updatedEntries);
      return { diary, updatedEntries, hasNewPlans };
    });
  }

  /**
   * Nothing where no answer came, but one to a later look: the patient must not read that it failed. Of a damaged
   * diary, which has no number, everything comes again.
   */
  function* newsSince(
    latestKnownPlatformUpdateNumber: number | undefined,
    id: string,
    session: readonly [User, QuarroJWT],
  ) {
    const look = ++looks;
    try {
      const news = yield* fetched((signal) =>
        platform.getTrackingDiaryUpdates(
          { id, latestKnownPlatformUpdateNumber },
          ...session,
          signal,
        ),
      );
      latestAnswered.set(id, look);
      return news;
    } catch (error) {
      if (look < (latestAnswered.get(id) ?? 0)) return undefined;
      throw error;
    }
  }

  yield* answer(trackingDiariesActions.retrieveDiaryUpdates, 'every', function* (id) {
    const diary = ifReadable(diaryRow(database, id), (row) => row.toDomainObject(clock));
    if (unsentStart(database, id)) {
      throw new UnsyncedItemError(
        `Cannot retrieve diary updates yet, diary ${id} has not yet been synced to the QL Platform`,
      );
    }
    const known = diary?.latestKnownPlatformUpdateNumber;
    const news = yield* newsSince(known, id, yield* selectReadySession(clock));
    yield* selectUser();
    if (news) return merge(...news);
    const current = diaryRow(database, id).toDomainObject(clock);
    return { diary: current, updatedEntries: [], hasNewPlans: false };
  });
}
