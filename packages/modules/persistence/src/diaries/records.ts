import { LocalDate, parseLocalDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import {
  diaryType,
  getEntryType,
  isEntryDaySlotWhen,
  type Diary,
  type DiaryEntry,
  type DiaryNotificationSchedule,
  type DiaryNotificationSchedules,
  type FinishedDiary,
} from '@ql/domain/diaries';
import { getQuestionFromQuestions } from '@ql/domain/questions';

import { StoredNotificationSchedule } from '../notifications';
import { restoreResponses, storeResponses } from '../questions';
import {
  absentIfDamaged,
  filled,
  list,
  localDate,
  localDateTime,
  localTime,
  mapped,
  onlyWritten,
  optional,
  period,
  readableList,
  record,
  recordOf,
  registered,
  text,
  zonedDateTime,
  type Codec,
} from '../records';

const SLOT = 'SLOT::';
const DATE = 'DATE::';

const entryTime: Codec<DiaryEntry['when'], string> = {
  type: 'string',
  store(when) {
    if (!isEntryDaySlotWhen(when)) return DATE + when.toString();
    return SLOT + JSON.stringify({ day: when.day, slot: when.slot.id });
  },
  restore(stored) {
    if (stored.startsWith(SLOT)) {
      const { day, slot } = JSON.parse(stored.slice(SLOT.length));
      return { day: LocalDate.parse(day), slot: { id: slot } };
    }
    if (stored.startsWith(DATE)) return parseLocalDateTime(stored.slice(DATE.length));
    throw new IllegalStateError(`Unrecognised persisted value: ${stored}`);
  },
};

export class StoredDiaryEntry extends mapped<DiaryEntry>()(
  'realmDiaryEntry',
  {
    id: text,
    type: registered(getEntryType),
    when: entryTime,
    responses: text,
    whenRecorded: localDateTime,
  },
  {
    store: (entry) => ({
      ...entry,
      responses: storeResponses(entry.responses, entry.type.persistenceEnumValueMappers),
    }),
    restore: (entry) => ({
      ...entry,
      responses: restoreResponses(
        entry.responses,
        (identifier) => getQuestionFromQuestions(entry.type.questions, identifier),
        entry.type.persistenceEnumValueMappers,
      ),
    }),
  },
) {}

const diaryFields = {
  id: text,
  type: registered(diaryType),
  whenStarts: absentIfDamaged(localDate),
  whenCreated: zonedDateTime,
  diaryEntries: readableList(record(() => StoredDiaryEntry)),
  targetDuration: absentIfDamaged(filled(period)),
  whenLastSeen: absentIfDamaged(zonedDateTime),
};

type Dates = Pick<Diary, 'whenCreated'> & Partial<Diary>;

/** The beginning stands in for what is damaged. */
const datesOf = ({ whenCreated, whenStarts, whenLastSeen }: Dates) => ({
  whenStarts: whenStarts ?? whenCreated.toLocalDate(),
  whenLastSeen: whenLastSeen ?? whenCreated,
});

/** A diary that runs or was abandoned. Whoever abandons it sets the time in the stored form. */
export class StoredDiary extends mapped<Diary>()(
  'realmDiary',
  { ...diaryFields, whenAbandoned: onlyWritten(optional(text)) },
  {
    store: ({ entries, ...diary }) => ({
      ...diary,
      diaryEntries: entries,
      whenAbandoned: undefined,
    }),
    restore: ({ diaryEntries: entries, ...diary }) => ({ ...diary, ...datesOf(diary), entries }),
  },
) {}

export class StoredFinishedDiary extends mapped<FinishedDiary>()(
  'realmFinishedDiary',
  { ...diaryFields, whenFinished: zonedDateTime },
  {
    store: ({ entries, ...diary }) => ({ ...diary, diaryEntries: entries }),
    restore: ({ diaryEntries: entries, ...diary }) => ({ ...diary, ...datesOf(diary), entries }),
  },
) {}

export class StoredDiaryNotificationSchedule extends recordOf<DiaryNotificationSchedule>()(
  'realmDiaryNotificationSchedule',
  {
    id: text,
    when: localTime,
    notificationSchedule: absentIfDamaged(optional(record(() => StoredNotificationSchedule))),
  },
) {}

export class StoredDiaryNotificationSchedules extends recordOf<DiaryNotificationSchedules>()(
  'realmDiaryNotificationSchedules',
  {
    id: text,
    type: registered(diaryType),
    schedules: list(record(() => StoredDiaryNotificationSchedule)),
  },
) {}
