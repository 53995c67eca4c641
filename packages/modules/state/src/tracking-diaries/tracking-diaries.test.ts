/*
 * Sends success and failure actions through a real Redux store and checks the tracking diary slice
 * by identity as well as by value. The helpers build small diaries and entries that differ in
 * little more than id, hour, revision and update number, and every test starts with a new store.
 * The first test follows updates that change nothing, then the diary, then its entries; the second
 * follows the count of running retrievals.
 */
import { LocalDate, LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { answeredForm } from '@ql/domain/questions';
import type {
  TrackingDiary,
  TrackingDiaryEntry,
  TrackingDiaryEntryType,
  TrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import { beforeEach, expect, test } from 'vitest';

import { createReduxStore, type ReduxStore } from '../store';
import { trackingDiariesActions, trackingEntryRecords } from '.';

/**
 * Fills the callbacks that these tests have no use for, so a reducer that called one would fail
 * the test at once.
 */
const notCalled = () => {
  throw new Error('No question is asked here');
};
const entryType: TrackingDiaryEntryType = {
  key: 'INJECTION',
  createWhenQuestion: notCalled,
  ...answeredForm([]),
  create: notCalled,
  update: notCalled,
};
const type: TrackingDiaryType = {
  key: 'INJECTIONS',
  name: 'Injections',
  entryTypes: [entryType],
  mustHavePlan: false,
};

const whenCreated = ZonedDateTime.parse('2024-03-05T08:00Z');
const createdBy = { personId: 'p', name: 'Ann' };

const diaryOf = (latestKnownPlatformUpdateNumber?: number): TrackingDiary => ({
  id: 'diary',
  type,
  whenStarted: LocalDate.of(2024, 3, 5),
  whenCreated,
  plans: [],
  latestKnownPlatformUpdateNumber,
});

/**
 * The revision number goes into the id of the revision, not of the entry: entryOf('a', 11, '2') is
 * still entry 'a', with 'a2' as its newest revision.
 */
const entryOf = (id: string, hour: number, revision = '1'): TrackingDiaryEntry => {
  const when = LocalDateTime.of(2024, 3, 5, hour);
  const newest = { id: id + revision, when, responses: new Map(), whenCreated, createdBy };
  return {
    id,
    trackingDiary: diaryOf(),
    type: entryType,
    whenCreated,
    createdBy,
    revisions: [newest],
  };
};
const removed = (entry: TrackingDiaryEntry): TrackingDiaryEntry => ({
  ...entry,
  removed: { whenRemoved: whenCreated, removedBy: createdBy },
});

const { loadActiveDiaries, loadEntries, retrieveDiaryUpdates, retrieveNewDiary } =
  trackingDiariesActions;

let store: ReduxStore;
const slice = () => store.getState().trackingDiaries;
const entries = () => trackingEntryRecords.listIn(store.getState());

beforeEach(() => {
  store = createReduxStore();
});

test('updates touch only what they change', () => {
  const update = (diary: TrackingDiary, ...updatedEntries: TrackingDiaryEntry[]) =>
    store.dispatch(retrieveDiaryUpdates.success({ diary, updatedEntries, hasNewPlans: false }));
  // No active diaries are loaded yet, so an update has nothing to apply to and must throw.
  expect(() => update(diaryOf(1))).toThrow('should not be undefined when retrieving');

  const [a, b, c] = [entryOf('a', 8), entryOf('b', 9), entryOf('c', 10)];
  store.dispatch(loadActiveDiaries.success([diaryOf(1)]));
  // Loaded as c, a, b but expected as a, b, c, by their hours 8, 9 and 10.
  store.dispatch(loadEntries.success({ extent: 'latest', records: [c, a, b] }));
  const before = slice();
  expect(entries()).toEqual([a, b, c]);
  update(diaryOf(1));
  // toBe compares references: the same update number and no entries must leave the very same
  // slice, so that nothing that depends on it is computed again.
  expect(slice()).toBe(before);

  const newer = diaryOf(2);
  // Entry 'a' is a new object with the known revision 'a1', and 'gone' was never loaded, so the
  // entries must keep their reference while number 2 replaces the diary.
  update(newer, entryOf('a', 8), removed(entryOf('gone', 8)));
  expect(slice().active?.get('INJECTIONS')).toBe(newer);
  expect(slice().entries).toBe(before.entries);

  const moved = entryOf('a', 11, '2');
  update(newer, moved, removed(b), entryOf('d', 9));
  // Entry a moves from 8 to 11, b is removed and d comes in at 9, which gives d, c, a for the
  // hours 9, 10 and 11.
  expect(entries().map(({ id }) => id)).toEqual(['d', 'c', 'a']);
  expect(entries()[1]).toBe(c);
  expect(entries()[2]).toBe(moved);
});

test('an answer that comes after a logout is not counted', () => {
  const { request, success, failure } = retrieveNewDiary;
  const none = success({ type });
  const actions = [request(type), request(type), none, failure(new Error()), none];
  const counts = actions.map((action) => {
    store.dispatch(action);
    return slice().retrievingNewDiaryTaskCount;
  });
  // Two requests count up to 2, a success and a failure bring that to 0, and the late success must
  // leave it at 0 instead of -1.
  expect(counts).toEqual([1, 2, 1, 0, 0]);
  expect(slice().active).toBeUndefined();
});
