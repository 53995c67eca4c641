import { LocalDate, LocalDateTime, Period, ZonedDateTime } from '@ql/core/dates';
import {
  registerDiaryType,
  registerEntryType,
  type Diary,
  type DiaryType,
  type EntryType,
} from '@ql/domain/diaries';
import { answeredForm, item, NumericQuestion } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { afterRestart, reopened } from '../testing';
import { StoredDiary, StoredDiaryEntry, StoredFinishedDiary } from '.';

const volume = new NumericQuestion('Volume', '', 0);
const unused = () => {
  throw new Error('Not asked for');
};
const entryType: EntryType = {
  key: 'DRINK',
  ...answeredForm([item(volume)]),
  createWhenQuestion: unused,
  create: unused,
};
const type: DiaryType = {
  key: 'BLADDER',
  name: 'Bladder',
  entryTypes: [entryType],
  defaultTargetDuration: Period.ofDays(3),
};
registerDiaryType(type);
registerEntryType(entryType);

const when = ZonedDateTime.parse('2024-03-05T09:30+01:00[Europe/Paris]');
const entry = {
  id: 'entry',
  type: entryType,
  when: LocalDateTime.parse('2024-03-05T10:15'),
  whenRecorded: LocalDateTime.parse('2024-03-05T11:00'),
  responses: new Map([['Volume', volume.respond(250)]]),
};
const slot = { day: LocalDate.parse('2024-03-05'), slot: { id: 'MORNING' } };
const diary: Diary = {
  id: 'diary',
  type,
  whenStarts: LocalDate.parse('2024-03-05'),
  whenCreated: when,
  whenLastSeen: when,
  entries: [entry, { ...entry, id: 'in a slot', when: slot }],
  targetDuration: Period.ofDays(4),
};

test('a finished diary with its entries', async () => {
  const finished = { ...diary, whenFinished: when };
  expect(await afterRestart(StoredFinishedDiary, finished)).toEqual(finished);
});

test('a diary that was abandoned runs again when it is written anew', async () => {
  const row = StoredDiary.from(diary);
  const database = await reopened((database) =>
    database.create(StoredDiary, { ...row, whenAbandoned: when.toString() }),
  );
  const running = () => database.objects(StoredDiary, { where: { whenAbandoned: null } });
  expect(running()).toEqual([]);
  database.write(() => database.create(StoredDiary, StoredDiary.from(diary), 'update'));
  expect(running().map((each) => each.toDomainObject())).toEqual([diary]);
});

test('the two forms of the time of an entry, and no other', () => {
  const stored = diary.entries.map((each) => StoredDiaryEntry.from(each).when);
  expect(stored).toEqual(['DATE::2024-03-05T10:15', 'SLOT::{"day":"2024-03-05","slot":"MORNING"}']);
  const row = { ...StoredDiaryEntry.from(entry), when: '2024-03-05T10:15' };
  expect(() => StoredDiaryEntry.restore(row, undefined)).toThrow(
    'Unrecognised persisted value: 2024-03-05T10:15',
  );
});
