import { IllegalStateError } from '@ql/core/errors';
import {
  LATEST_REVISION_INDEX,
  type TrackingDiary,
  type TrackingDiaryEntry,
  type TrackingDiaryType,
} from '@ql/domain/tracking-diaries';

import { mapBy, oldestFirst, reducer, withEntry, without } from '../kit';
import { trackingDiariesActions } from './actions';

export interface TrackingDiariesState {
  readonly available: readonly TrackingDiaryType[];
  /** One for each type, by the type's key. Absent until there is something to show. */
  readonly active?: ReadonlyMap<string, TrackingDiary>;
  /** Those of which the platform has said that nobody keeps one yet. Of others that isn't known. */
  readonly unstarted: readonly TrackingDiaryType[];
  /** The oldest first, without the removed ones. */
  readonly entries: readonly TrackingDiaryEntry[];
  /** How many new diaries the platform is being asked for. */
  readonly retrievingNewDiaryTaskCount: number;
}

const initial: TrackingDiariesState = {
  available: [],
  unstarted: [],
  entries: [],
  retrievingNewDiaryTaskCount: 0,
};

const typeKeyOf = ({ type }: TrackingDiary) => type.key;

const inOrder = (entries: readonly TrackingDiaryEntry[]) =>
  oldestFirst(entries, ({ revisions }) => revisions[LATEST_REVISION_INDEX].when);

/** A revision never changes: an entry that has the same ones is the same. */
function hasSameRevisions(a: TrackingDiaryEntry, b: TrackingDiaryEntry | undefined): boolean {
  return (
    a.revisions.length === b?.revisions.length &&
    a.revisions.every(({ id }, place) => id === b.revisions[place]?.id)
  );
}

/** Looks only at what was updated: after ten years the other entries are many. */
function withUpdates(
  entries: readonly TrackingDiaryEntry[],
  updated: readonly TrackingDiaryEntry[],
): readonly TrackingDiaryEntry[] {
  const byId = new Map(entries.map((entry) => [entry.id, entry]));
  const changed = updated.filter((entry) =>
    entry.removed ? byId.has(entry.id) : !hasSameRevisions(entry, byId.get(entry.id)),
  );
  if (changed.length === 0) return entries;
  for (const entry of changed) {
    if (entry.removed) byId.delete(entry.id);
    else byId.set(entry.id, entry);
  }
  return inOrder([...byId.values()]);
}

const withDiary = (slice: TrackingDiariesState, diary: TrackingDiary) => ({
  ...slice,
  active: withEntry(slice.active ?? new Map(), typeKeyOf(diary), diary),
});

const withUnstarted = (slice: TrackingDiariesState, type: TrackingDiaryType) => ({
  ...slice,
  unstarted: [...without(slice.unstarted, (known) => known === type), type],
});

function loaded({ active }: TrackingDiariesState, attempt: string) {
  if (active) return active;
  throw new IllegalStateError(`Active Tracking diaries should not be undefined when ${attempt}`);
}

const withOneTaskLess = (slice: TrackingDiariesState): TrackingDiariesState => ({
  ...slice,
  // An answer may come after a logout.
  retrievingNewDiaryTaskCount: Math.max(0, slice.retrievingNewDiaryTaskCount - 1),
});

export const trackingDiariesReducer = reducer<TrackingDiariesState>(initial, (when) => {
  when(trackingDiariesActions.loadActiveDiaries.success, (slice, diaries) => ({
    ...slice,
    active: mapBy(diaries, typeKeyOf),
  }));
  when(trackingDiariesActions.loadEntries.success, (slice, entries) => ({
    ...slice,
    entries: inOrder(entries),
  }));
  when(trackingDiariesActions.startDiary.success, withDiary);
  when(trackingDiariesActions.addEntry.success, (slice, added) => ({
    ...slice,
    entries: inOrder([...slice.entries, added]),
  }));
  when(trackingDiariesActions.updateEntry.success, (slice, updated) => ({
    ...slice,
    entries: withUpdates(slice.entries, [updated]),
  }));
  when(trackingDiariesActions.removeEntry.success, (slice, removed) => ({
    ...slice,
    entries: without(slice.entries, ({ id }) => id === removed.id),
  }));
  when(
    trackingDiariesActions.retrieveDiaryUpdates.success,
    (slice, { diary, updatedEntries, hasNewPlans }) => {
      const held = loaded(slice, 'retrieving diary updates').get(typeKeyOf(diary));
      const isNews =
        hasNewPlans ||
        updatedEntries.length > 0 ||
        held?.latestKnownPlatformUpdateNumber !== diary.latestKnownPlatformUpdateNumber;
      if (!isNews) return slice;
      return { ...withDiary(slice, diary), entries: withUpdates(slice.entries, updatedEntries) };
    },
  );
  when(trackingDiariesActions.updateDiaryPlan.success, (slice, { diary }) => {
    loaded(slice, 'updating diary plan');
    return withDiary(slice, diary);
  });
  when(trackingDiariesActions.availabilityChanged, (slice, available) => ({ ...slice, available }));
  when(trackingDiariesActions.retrieveNewDiary.request, (slice) => ({
    ...slice,
    retrievingNewDiaryTaskCount: slice.retrievingNewDiaryTaskCount + 1,
  }));
  when(trackingDiariesActions.retrieveNewDiary.failure, withOneTaskLess);
  when(trackingDiariesActions.retrieveNewDiary.success, (slice, { type, newDiary }) =>
    withOneTaskLess(newDiary ? withDiary(slice, newDiary) : withUnstarted(slice, type)),
  );
});
