import { LocalDateTime, type Clock } from '@ql/core/dates';
import { formatDate, markup, StandardDateFormat, type Markup } from '@ql/core/formatting';
import { isFinishedDiary, type Diary } from '@ql/domain/diaries';
import type { User } from '@ql/domain/people';

import { longDate } from './dates';
import { pageStyle } from './page-style';

interface Page {
  readonly clock: Clock;
  readonly style: Markup;
  readonly header: Markup;
  readonly body: readonly Markup[];
}

/** The whole page as text, with the logo and the time when it was made. */
export const reportPage = ({ clock, style, header, body }: Page): string =>
  markup`<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${pageStyle(LocalDateTime.now(clock))}${style}</style>
</head>
<body>
${header}
${body}
</body>
</html>`.text;

export const reportHeader = (title: string, facts: readonly Markup[]) =>
  markup`<header class="diary-header">
<div class="header-logo"></div>
<h1 class="large-text">${title}</h1>
<ul class="diary-summary-list">${facts.map((fact) => markup`<li>${fact}</li>`)}</ul>
</header>`;

export function diaryHeader(diary: Diary, { patient, isPatient, dateOfBirth }: User) {
  const finished = isFinishedDiary(diary) ? longDate(diary.whenFinished) : 'In progress';
  const birth =
    isPatient && dateOfBirth && formatDate(dateOfBirth, StandardDateFormat.LongDateWithYear);
  return reportHeader(diary.type.name, [
    markup`Patient: <b>${patient.identity.name}</b>`,
    ...(birth ? [markup`Date of birth: <b>${birth}</b>`] : []),
    markup`Started: <b>${longDate(diary.whenStarts)}</b>`,
    markup`Finished: <b>${finished}</b>`,
  ]);
}

/** Stays with the table that follows. */
export const dayHeader = (title: string, date?: string) =>
  markup`<div class="day-header"><h2 class="day-header-title large-text">${title}</h2>${
    date && markup`<span class="default-text">${date}</span>`
  }</div>`;

/** The class of a row. One that could fill a page is divided: whole it would leave the page before it empty. */
export const rowClass = (texts: readonly string[]) =>
  texts.some((text) => text.length > 400 || text.split('\n').length > 15) ? 'long-row' : '';

type Heading = string | readonly [text: string, columns: number];

/** A row of headings. Some stand over several columns. */
export const headings = (...row: readonly Heading[]) =>
  markup`<tr>${row.map((heading) => {
    const [text, columns] = typeof heading === 'string' ? [heading, 1] : heading;
    return markup`<th colspan="${String(columns)}">${text}</th>`;
  })}</tr>`;
