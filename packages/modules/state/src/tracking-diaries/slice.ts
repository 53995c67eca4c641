import { IllegalStateError } from '@ql/core/errors';
import type {
  TrackingDiary,
  TrackingDiaryEntry,
  TrackingDiaryType,
} from '@ql/domain/tracking-diaries';

import { mapBy, nothingRead, reducer, withEntry, without, withRead, type Records } from '../kit';
import { trackingDiariesActions } from './actions';

export interface TrackingDiariesState {
  readonly available: readonly TrackingDiaryType[];
  /** One for each type, by the type's key. Absent until there is something to show. */
  readonly active?: ReadonlyMap<string, TrackingDiary>;
  /** Those of which the platform has said that nobody keeps one yet. Of others that isn't known. */
  readonly unstarted: readonly TrackingDiaryType[];
  readonly entries: Records<TrackingDiaryEntry>;
  /** How many new diaries the platform is being asked for. */
  readonly retrievingNewDiaryTaskCount: number;
}

const initial: TrackingDiariesState = {
  available: [],
  unstarted: [],
  entries: nothingRead,
  retrievingNewDiaryTaskCount: 0,
};

const typeKeyOf = ({ type }: TrackingDiary) => type.key;

/** A revision never changes: an entry that has the same ones is the same. */
function hasSameRevisions(a: TrackingDiaryEntry, b: TrackingDiaryEntry | undefined): boolean {
  return (
    a.revisions.length === b?.revisions.length &&
    a.revisions.every(({ id }, place) => id === b.revisions[place]?.id)
  );
}

function withUpdates(
  entries: Records<TrackingDiaryEntry>,
  updated: readonly TrackingDiaryEntry[],
): Records<TrackingDiaryEntry> {
  const changed = updated.filter((entry) =>
    entry.removed
      ? entries.byId.has(entry.id)
      : !hasSameRevisions(entry, entries.byId.get(entry.id)),
  );
  if (changed.length === 0) return entries;
  const byId = new Map(entries.byId);
  for (const entry of changed) {
    if (entry.removed) byId.delete(entry.id);
    else byId.set(entry.id, entry);
  }
  return { ...entries, byId };
}

const withUpdate = (slice: TrackingDiariesState, updated: TrackingDiaryEntry) => ({
  ...slice,
  entries: withUpdates(slice.entries, [updated]),
});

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
  when(trackingDiariesActions.loadEntries.success, (slice, read) => ({
    ...slice,
    entries: withRead(slice.entries, read),
  }));
  when(trackingDiariesActions.startDiary.success, withDiary);
  when(trackingDiariesActions.addEntry.success, withUpdate);
  when(trackingDiariesActions.updateEntry.success, withUpdate);
  when(trackingDiariesActions.removeEntry.success, withUpdate);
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
  when(trackingDiariesActions.retrieveNewDiary.success, (slice, { type, newDiary, entries = [] }) =>
    withOneTaskLess(
      newDiary
        ? { ...withDiary(slice, newDiary), entries: withUpdates(slice.entries, entries) }
        : withUnstarted(slice, type),
    ),
  );
});
