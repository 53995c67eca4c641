import { LocalDate, type Clock } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { formatDate, markup, StandardDateFormat } from '@ql/core/formatting';
import {
  daysOf,
  groupedByDay,
  isEntryDaySlotWhen,
  type Diary,
  type DiaryEntry,
} from '@ql/domain/diaries';
import type { User } from '@ql/domain/people';

import { activityLevels, levelOf, type ActivityLevel } from '../diaries/fatigue-hourly/levels';
import { activityLevelQuestion } from '../diaries/types/activity-level-entry';
import { diaryHeader, headings, reportPage } from './page';

const style = markup`
.diary-header { padding-bottom: 0; }
.fatigue-matrix { table-layout: fixed; }
.fatigue-matrix tr { height: 32px; }
.fatigue-matrix :is(th, td) {
  padding: 0;
  border: 2px solid white;
  background: var(--grey-lighter);
  font-size: var(--font-size-small);
  text-align: center;
}
.fatigue-matrix th:first-child { width: 90px; background: white; }
.fatigue-matrix .day { background: var(--grey-lighter); }
.fatigue-matrix .night { background: var(--grey-dark); color: white; }
.entryCell { height: 28px; }
.dayCell { color: black; }
.fatigue-key { margin: 28px var(--page-margin) 0; font-size: var(--font-size-small); }
.fatigue-key span { display: inline-block; margin-right: 16px; font-family: 'DMSans-Bold', Arial, sans-serif; font-weight: bold; }
.fatigue-key i { display: inline-block; width: 24px; margin-right: 5px; font-style: normal; line-height: 36px; text-align: center; }
${activityLevels.map(
  ({ printedClass, colour }) =>
    markup`.${printedClass} { background: ${colour} !important; color: white; }`,
)}
`;

const HOURS_OF_A_DAY = Array.from({ length: 24 }, (_, hour) => hour);

const letterOf = ({ label }: ActivityLevel) => label.charAt(0);

const hourHeadings = HOURS_OF_A_DAY.map((hour) => {
  const look = hour >= 8 && hour < 20 ? 'day' : 'night';
  return markup`<th class="entryCell ${look}">${String(hour % 12 || 12)}</th>`;
});

/** The later of two entries counts. */
function byHour(entries: readonly DiaryEntry[] = []): ReadonlyMap<number, DiaryEntry> {
  const hours = new Map<number, DiaryEntry>();
  for (const entry of entries) {
    if (isEntryDaySlotWhen(entry.when)) continue;
    if (entry.when.minute() !== 0) {
      throw new IllegalStateError(
        `Received an hourly entry that was not recorded against an hour. received: ${entry.when.toString()}`,
      );
    }
    hours.set(entry.when.hour(), entry);
  }
  return hours;
}

function levelCell(entry: DiaryEntry | undefined) {
  if (!entry) return markup`<td class="entryCell">-</td>`;
  if (!entry.responses.has(activityLevelQuestion.identifier)) {
    throw new IllegalStateError(
      `Received a Fatigue Diary Activity entry without an activity level: ${entry.id}`,
    );
  }
  const level = levelOf(entry);
  return markup`<td class="entryCell ${level?.printedClass}">${level && letterOf(level)}</td>`;
}

/** A row for each day, a column for each hour. */
export function fatigueHourlyReport(diary: Diary, clock: Clock, user: User): string {
  const entries = groupedByDay(diary.entries);
  const rows = daysOf(diary, LocalDate.now(clock)).map((day) => {
    const hours = byHour(entries.get(day.toString()));
    const name = formatDate(day, StandardDateFormat.ShortDayName);
    const date = formatDate(day, StandardDateFormat.LongDateWithYear);
    return markup`<tr><td class="dayCell">${name}, ${date}</td>${HOURS_OF_A_DAY.map((hour) =>
      levelCell(hours.get(hour)),
    )}</tr>`;
  });
  const key = activityLevels.map(
    (level) =>
      markup`<span><i class="${level.printedClass}">${letterOf(level)}</i>${level.printedName}</span>`,
  );
  return reportPage({
    clock,
    style,
    header: diaryHeader(diary, user),
    body: [
      markup`<table class="fatigue-matrix">
<thead>${headings('', ['AM', 12], ['PM', 12])}<tr><th></th>${hourHeadings}</tr></thead>
<tbody>${rows}</tbody>
</table>`,
      markup`<div class="fatigue-key">${key}</div>`,
    ],
  });
}
