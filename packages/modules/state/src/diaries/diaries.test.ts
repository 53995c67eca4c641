import { LocalDate, LocalDateTime, Period, ZonedDateTime } from '@ql/core/dates';
import type { Diary, DiaryEntry, EntryType } from '@ql/domain/diaries';
import { answeredForm } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { diariesActions, finishedDiaryRecords } from '.';

const on = (day: number) => ZonedDateTime.parse(`2024-03-0${day}T08:00Z`);

const diaryOf = (id: string, entries: readonly DiaryEntry[] = []): Diary => ({
  id,
  type: { key: 'SLEEP', name: 'Sleep', entryTypes: [], defaultTargetDuration: Period.ofDays(7) },
  whenStarts: LocalDate.of(2024, 3, 1),
  whenCreated: on(1),
  whenLastSeen: on(1),
  entries,
});

const notCalled = () => {
  throw new Error('No question is asked here');
};
const type: EntryType = {
  key: 'NIGHT',
  createWhenQuestion: notCalled,
  ...answeredForm([]),
  create: notCalled,
};
const entryOf = (id: string, hour = 8): DiaryEntry => {
  const when = LocalDateTime.of(2024, 3, 5, hour);
  return { id, type, when, whenRecorded: when, responses: new Map() };
};

test('a diary starts once the active ones are known, changes in its place, and ends latest first', () => {
  const store = createReduxStore();
  const slice = () => store.getState().diaries;
  const { startDiary, loadActiveDiaries, addEntries, updateEntries, deleteEntries } =
    diariesActions;
  const start = startDiary.success({ diary: diaryOf('new') });
  expect(() => store.dispatch(start)).toThrow('Expected active diaries to be populated already');
  store.dispatch(loadActiveDiaries.success([]));
  store.dispatch(start);

  const diaryId = 'new';
  const [a, b, changed] = [entryOf('a'), entryOf('b'), entryOf('a', 9)];
  store.dispatch(addEntries.success({ diaryId, addedEntries: [a, b, entryOf('c')] }));
  store.dispatch(updateEntries.success({ diaryId, updatedEntries: [entryOf('gone'), changed] }));
  store.dispatch(deleteEntries.success({ diaryId, deletedEntryIds: ['c', 'gone'] }));
  expect(slice().active?.get('SLEEP')?.entries).toEqual([changed, b]);
  expect(() => store.dispatch(addEntries.success({ diaryId: 'gone', addedEntries: [] }))).toThrow(
    'Diary with id gone cannot be found',
  );

  for (const [id, day] of [
    ['new', 3],
    ['old', 2],
  ] as const) {
    store.dispatch(diariesActions.finishDiary.success({ ...diaryOf(id), whenFinished: on(day) }));
  }
  expect(slice().active?.size).toBe(0);
  expect(finishedDiaryRecords.listIn(store.getState()).map(({ id }) => id)).toEqual(['new', 'old']);
});
