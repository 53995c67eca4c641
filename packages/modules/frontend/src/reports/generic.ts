import { LocalDate, type Clock } from '@ql/core/dates';
import { markup } from '@ql/core/formatting';
import {
  dayNumber,
  daysOf,
  groupedByDay,
  type Diary,
  type DiaryEntry,
  type DiaryType,
} from '@ql/domain/diaries';
import type { User } from '@ql/domain/people';
import { onlyQuestions, type QuestionKind } from '@ql/domain/questions';

import { captionOf, entryLook } from '../diaries/registry';
import { answerWords } from '../questions';
import { longDate, timeOf } from './dates';
import { dayHeader, diaryHeader, headings, reportPage, rowClass } from './page';

const style = markup`
.generic-diary-table { table-layout: fixed; text-align: center; overflow-wrap: break-word; }
.generic-diary-table th { font-size: var(--font-size-smaller); }
.generic-diary-table th:first-child { width: 62px; }
.generic-diary-table tr { height: var(--table-row-height); }
.generic-diary-table thead tr { background: var(--grey-light); }
.generic-diary-table :is(th, td) {
  padding: calc(var(--table-padding) / 2) 2px;
  border: 2px solid white;
}
.generic-diary-table :is(th, td):first-child { border-left: none; font-weight: bold; }
.generic-diary-table :is(th, td):first-child:not(:last-child) { padding-left: var(--page-margin); }
.generic-diary-table :is(th, td):last-child { padding-right: var(--table-padding); border-right: none; }
.generic-diary-table tbody tr:nth-child(odd) td { background: var(--grey-lightest); }
.multiple-choice-selected-options-list {
  margin: var(--table-padding) 0 0;
  padding: 0;
  list-style: none;
}
`;

/** No word of a heading or of a choice is broken, and hardly one that is typed. */
const widths: Partial<Record<QuestionKind, number>> = {
  plainText: 15,
  multipleChoice: 10,
  manyChoices: 10,
};
const WIDTH_OF_NUMBERS = 9;

const columnsOf = ({ entryTypes }: DiaryType) =>
  entryTypes.flatMap((type) => {
    const look = entryLook(type);
    return onlyQuestions(type.questions).map((question) => ({
      type,
      question,
      answerLook: look.questionResponseCustomisations?.looks?.get(question.identifier),
      heading: [captionOf(look, question), widths[question.kind] ?? WIDTH_OF_NUMBERS] as const,
    }));
  });

type Column = ReturnType<typeof columnsOf>[number];

function answerCell({ type, responses }: DiaryEntry, column: Column) {
  const isOwn = type.key === column.type.key;
  const response = isOwn ? responses.get(column.question.identifier) : undefined;
  const words = response ? answerWords(response, column.answerLook) : ['-'];
  const width = String(column.heading[1]);
  if (response?.question.kind !== 'manyChoices') {
    return markup`<td class="typed-text" colspan="${width}">${words.join('')}</td>`;
  }
  const items = words.map((choice) => markup`<li>${choice}</li>`);
  return markup`<td class="multiple-choice-selected-options" colspan="${width}"><ul class="multiple-choice-selected-options-list">${items}</ul></td>`;
}

function dayTable(columns: readonly Column[], entries: readonly DiaryEntry[] = []) {
  const head =
    entries.length === 0
      ? markup`<tr><td>No Entries</td></tr>`
      : headings('Time', ...columns.map(({ heading }) => heading));
  const rows = entries.map((entry) => {
    const texts = [...entry.responses.values()].flatMap((response) => answerWords(response));
    return markup`<tr class="${rowClass(texts)}"><td>${timeOf(entry)}</td>${columns.map((column) => answerCell(entry, column))}</tr>`;
  });
  return markup`<table class="generic-diary-table"><thead>${head}</thead><tbody>${rows}</tbody></table>`;
}

/** Every day with its entries, in the order in which they were added. */
export function genericReport(diary: Diary, clock: Clock, user: User): string {
  const columns = columnsOf(diary.type);
  const entries = groupedByDay(diary.entries);
  const days = daysOf(diary, LocalDate.now(clock));
  return reportPage({
    clock,
    style,
    header: diaryHeader(diary, user),
    body: days.flatMap((day) => [
      dayHeader(`Day ${dayNumber(diary, day)}`, longDate(day)),
      dayTable(columns, entries.get(day.toString())),
    ]),
  });
}
