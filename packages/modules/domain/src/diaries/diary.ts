import type { LocalDate, LocalDateTime, Period, ZonedDateTime } from '@ql/core/dates';

import type {
  AnsweredForm,
  DateTimeQuestion,
  QuestionResponses,
  QuestionResponsesValidator,
  QuestionSet,
} from '../questions';

export interface DiaryType {
  readonly key: string;
  readonly name: string;
  readonly entryTypes: readonly EntryType[];
  readonly defaultTargetDuration: Period;
}

export interface EntryType extends Pick<AnsweredForm, 'persistenceEnumValueMappers'> {
  readonly key: string;
  readonly createWhenQuestion: (diary: Diary) => readonly [string, DateTimeQuestion];
  /** All questions but the one when it happened. */
  readonly questions: QuestionSet;
  readonly questionResponsesValidator: QuestionResponsesValidator;
  readonly create: (responses: QuestionResponses, whenRecorded: LocalDateTime) => DiaryEntry;
}

export interface Diary {
  readonly id: string;
  readonly type: DiaryType;
  readonly whenStarts: LocalDate;
  readonly whenCreated: ZonedDateTime;
  readonly whenLastSeen: ZonedDateTime;
  readonly entries: readonly DiaryEntry[];
  readonly targetDuration?: Period;
}

export interface FinishedDiary extends Diary {
  readonly whenFinished: ZonedDateTime;
}

/** Without its entries, of which there may be thousands. */
type Outline = Omit<Diary, 'entries'>;

/** As histories list it. */
export type FinishedDiaryOutline = Outline & Pick<FinishedDiary, 'whenFinished'>;

export const isFinishedDiary = <D extends Outline>(diary: D): diary is D & FinishedDiaryOutline =>
  'whenFinished' in diary && diary.whenFinished !== undefined;

export interface EntryDaySlot {
  readonly day: LocalDate;
  readonly slot: { readonly id: string };
}

export interface DiaryEntry {
  readonly id: string;
  readonly type: EntryType;
  readonly when: LocalDateTime | EntryDaySlot;
  readonly whenRecorded: LocalDateTime;
  readonly responses: QuestionResponses;
}

export const isEntryDaySlotWhen = (when: DiaryEntry['when']): when is EntryDaySlot =>
  'slot' in when;

export function getEntryDate({ when }: DiaryEntry): LocalDate {
  return isEntryDaySlotWhen(when) ? when.day : when.toLocalDate();
}
