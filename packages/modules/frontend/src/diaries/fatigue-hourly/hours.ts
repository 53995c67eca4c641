import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { isEntryDaySlotWhen, type Diary, type DiaryEntry } from '@ql/domain/diaries';
import type { QuestionResponse } from '@ql/domain/questions';

import type { EntryChanges } from '../save-entries';
import { activityLevelEntry, activityLevelQuestion } from '../types/activity-level-entry';
import { HOURS } from './half-days';
import { levelOf, type ActivityLevel } from './levels';

/** The levels of twelve hours. */
export type Levels = readonly (ActivityLevel | undefined)[];

/** The entries of a half day's hours. The later of two counts. */
function entriesFrom(start: LocalDateTime, { entries }: Diary) {
  const day = start.toLocalDate();
  const byHour = new Map<number, DiaryEntry>();
  for (const entry of entries) {
    if (isEntryDaySlotWhen(entry.when) || !entry.when.toLocalDate().equals(day)) continue;
    byHour.set(entry.when.hour(), entry);
  }
  return Array.from({ length: HOURS }, (_, place) => byHour.get(start.hour() + place));
}

export const levelsFrom = (start: LocalDateTime, diary: Diary): Levels =>
  entriesFrom(start, diary).map((entry) => entry && levelOf(entry));

/** Every hour that has a level, whether it is a new one or not. */
export function changesOf(diary: Diary, start: LocalDateTime, levels: Levels): EntryChanges {
  const entries = entriesFrom(start, diary);
  const [whenId, whenQuestion] = activityLevelEntry.createWhenQuestion(diary);
  const now = LocalDateTime.now(boundClock());
  const updated: DiaryEntry[] = [];
  const added: DiaryEntry[] = [];
  for (const [place, level] of levels.entries()) {
    if (!level) continue;
    const entry = entries[place];
    const responses = new Map<string, QuestionResponse>([
      [activityLevelQuestion.identifier, activityLevelQuestion.respond(level.choice)],
    ]);
    if (entry) {
      updated.push({ ...entry, responses });
    } else {
      responses.set(whenId, whenQuestion.respond(start.plusHours(place)));
      added.push(activityLevelEntry.create(responses, now));
    }
  }
  return { removed: [], updated, added };
}
