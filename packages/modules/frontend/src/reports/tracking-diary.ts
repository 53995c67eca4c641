import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import type { Clock, LocalDateTime } from '@ql/core/dates';
import {
  convertToLocalDateTime,
  formatDate,
  formatTime,
  markup,
  type Markup,
} from '@ql/core/formatting';
import type { User } from '@ql/domain/people';
import type { TrackingDiaryReport } from '@ql/domain/printing';
import {
  describePlannedDays,
  type TrackingDiary,
  type TrackingDiaryEntry,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';

import { captionOf } from '../diaries/registry';
import { IconPlanChange, IconPlanStart, type Drawn } from '../drawings';
import { answerWords } from '../questions';
import { describeEntry } from '../tracking-diaries/entry-words';
import { trackingDiaryLook } from '../tracking-diaries/registry';
import { longDate } from './dates';
import { dayHeader, reportHeader, reportPage, rowClass } from './page';

const style = (headingColour: string) => markup`
.specificTheming { color: ${headingColour}; }
.generic-tracking-diary-table tr { height: var(--table-row-height); }
.generic-tracking-diary-table td { padding: var(--table-padding); border-bottom: 2px solid white; }
.generic-tracking-diary-table td:first-child { width: 30px; padding-left: var(--page-margin); font-weight: bold; }
.generic-tracking-diary-table tr:nth-child(odd) td { background: var(--grey-lightest); }
.generic-tracking-diary-table svg { display: block; overflow: visible; }
.generic-tracking-diary-table-entries { width: 75%; }
.generic-tracking-diary-table-entries-container { display: flex; flex-wrap: wrap; }
.generic-tracking-diary-table-entry { flex: 1 1 21%; padding: 0 var(--table-padding) var(--table-padding) 0; }
.entry-header { margin: 0; }
`;

interface Row {
  readonly when: LocalDateTime;
  readonly name: string;
  readonly Icon: Drawn;
  readonly facts: readonly (readonly [heading: string, value: string])[];
}

function entryRow(entry: TrackingDiaryEntry): Row {
  const { look, revision, labelled, answers } = describeEntry(entry);
  return {
    when: revision.when,
    name: labelled(look.name),
    Icon: look.Icon,
    facts: answers.map((answer) => {
      const { question } = answer;
      const answerLook = look.questionResponseCustomisations?.looks?.get(question.identifier);
      return [captionOf(look, question), answerWords(answer, answerLook).join(', ')];
    }),
  };
}

/** The clinic sends it in a zone of its own. */
const momentOf = ({ whenCreated }: WeeklyTrackingPlan) =>
  convertToLocalDateTime(whenCreated, 'SameInstant');

function planRow(plan: WeeklyTrackingPlan, { type, plans }: TrackingDiary): Row {
  const isFirst = plan.id === plans.at(-1)?.id;
  const { weeklyTrackingPlanActiveDaysLabel } = trackingDiaryLook(type);
  return {
    when: momentOf(plan),
    name: isFirst ? 'Plan start' : 'Plan change',
    Icon: isFirst ? IconPlanStart : IconPlanChange,
    facts: [
      [weeklyTrackingPlanActiveDaysLabel, describePlannedDays(plan)],
      ['Planned time', formatTime(plan.plannedTime)],
      ...(plan.notes ? [['Notes', plan.notes] as const] : []),
    ],
  };
}

/** In the order of time. First comes the plan that was in force, even if it is older. */
function rowsOf({ diary, entries, from, to }: TrackingDiaryReport): readonly Row[] {
  const { plans } = diary;
  const dayOf = (plan: WeeklyTrackingPlan) => momentOf(plan).toLocalDate();
  const inForce = plans.find((plan) => !dayOf(plan).isAfter(from));
  const changes = plans.filter((plan) => !dayOf(plan).isBefore(from) && !dayOf(plan).isAfter(to));
  const shown = changes.length > 0 ? changes : [inForce ?? plans.at(-1)].filter((plan) => !!plan);
  const planRows = shown.map((plan) => planRow(plan, diary));
  const rows = [...entries.map(entryRow), ...planRows].toSorted((a, b) => a.when.compareTo(b.when));
  const isMissing = rows[0] && !planRows.includes(rows[0]) && inForce && !shown.includes(inForce);
  return isMissing ? [planRow(inForce, diary), ...rows] : rows;
}

const tableRow = ({
  when,
  name,
  Icon,
  facts,
}: Row) => markup`<tr class="${rowClass(facts.map(([, value]) => value))}">
<td><svg width="30" height="30"><circle cx="15" cy="15" r="15" fill="none" stroke="black"/><svg x="6" y="6" width="18" height="18">${Icon.toSvgText()}</svg></svg></td>
<td class="entryTypeAndTime"><b class="large-text">${formatTime(when)}</b><div class="small-text">${name}</div></td>
<td class="generic-tracking-diary-table-entries"><div class="generic-tracking-diary-table-entries-container">${facts.map(
  ([heading, value]) =>
    markup`<div class="generic-tracking-diary-table-entry">${
      heading && markup`<h3 class="entry-header default-text specificTheming">${heading}</h3>`
    }<span class="typed-text">${value}</span></div>`,
)}</div></td>
</tr>`;

/** Some months of a diary that is kept together. */
export function trackingDiaryReport(data: TrackingDiaryReport, clock: Clock, user: User): string {
  const days = new Map<string, Markup[]>();
  for (const row of rowsOf(data)) {
    const day = longDate(row.when);
    days.set(day, [...(days.get(day) ?? []), tableRow(row)]);
  }
  const { printEntryHeadingColor } = getGlobalContainer().get(FRONTEND_TYPES.Theme).trackingDiaries;
  return reportPage({
    clock,
    style: style(printEntryHeadingColor),
    header: reportHeader(data.diary.type.name, [
      markup`Patient: <b>${user.patient.identity.name}</b>`,
      markup`Entries from: <b>${formatDate(data.from)}</b> to <b>${formatDate(data.to)}</b>`,
    ]),
    body: [...days].flatMap(([day, rows]) => [
      dayHeader(day),
      markup`<table class="generic-tracking-diary-table">${rows}</table>`,
    ]),
  });
}
