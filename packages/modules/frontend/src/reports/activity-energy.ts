import { LocalDate, LocalDateTime, LocalTime, type Clock } from '@ql/core/dates';
import { formatDate, formatTime, markup, StandardDateFormat } from '@ql/core/formatting';
import { dayNumber, daysFrom, type Diary } from '@ql/domain/diaries';
import type { User } from '@ql/domain/people';

import {
  doingIn,
  firstQuarterOf,
  quarterOf,
  QUARTERS_A_DAY,
  quartersFrom,
} from '../diaries/activity-energy/quarters';
import {
  getEnergyUseCellType,
  getWeekRangeLabels,
  getWeeks,
  type EnergyUseCellType,
} from '../diaries/activity-energy/weeks';
import { EnergyUseEnum, type EnergyUse } from '../diaries/types/activity-energy-entry';
import { longDate } from './dates';
import { diaryHeader, headings, reportPage } from './page';

const energies = EnergyUseEnum.values;

const nameOf = ({ propName }: EnergyUse) => propName.toUpperCase();

function classOf(kind: EnergyUseCellType): string {
  if (kind === 'FutureEmpty') return 'bg-colour-grey';
  return kind === 'PastEmpty' ? 'bg-colour-white' : `bg-colour-${kind.propName.toLowerCase()}`;
}

const style = markup`
.energy-key { display: flex; justify-content: center; gap: var(--table-padding); }
.energy-key b { padding: 5px var(--table-padding); border-radius: 5px; }
.energy-key .${classOf(EnergyUseEnum.High)} { color: white; }
.energy-charts { margin: 0 var(--page-margin); }
.chart-title { margin: 20px 0 var(--table-padding); break-inside: avoid; break-after: avoid; }
.chart-title :is(h2, h3) { margin: 0; }
.chart-title h3 { font-weight: normal; }
.energy-charts table { table-layout: fixed; }
.week-table, .day-table { break-inside: avoid; }
.week-table th {
  border: solid var(--grey);
  border-width: 0 1px;
  font-size: var(--font-size-smaller);
  text-align: left;
}
.week-table th:first-child { width: 38px; border: none; }
.week-table .day-name {
  padding-right: 5px;
  border-right: 1px solid var(--grey);
  font-size: var(--font-size-small);
  font-weight: bold;
  text-align: right;
}
.week-table-cell { height: 28px; padding: 0; border: solid var(--grey-light); border-width: 1px 0; }
.day-table { width: 75%; margin: auto; }
.day-table th { font-size: var(--font-size-smallest); }
.day-table th:first-child { width: 40px; font-weight: normal; }
.day-table thead th:last-child { width: 50%; }
.day-table .on-hour-row { font-size: var(--font-size-smaller); font-weight: bold !important; }
.day-table-cell { height: 20px; padding: 0; border: 1px solid var(--grey-light); }
.activity-entry { padding-right: 5px; font-size: var(--font-size-smaller); text-align: right; }
.bg-colour-white { background: white; }
.bg-colour-grey { background: var(--grey-lighter); }
.off-hour-row > * { background: var(--grey-lightest); }
${energies.map((energy) => markup`.${classOf(energy)} { background: ${energy.colour} !important; }`)}
`;

interface Quarter {
  readonly kind: EnergyUseCellType;
  readonly activity: string | undefined;
}

function quartersOf(diary: Diary, day: LocalDate, now: number): readonly Quarter[] {
  const first = firstQuarterOf(day);
  return quartersFrom(diary, first, QUARTERS_A_DAY).map((entry, place) => {
    const { energy, activity } = doingIn(entry);
    return {
      kind: getEnergyUseCellType(first + place, now, energy),
      activity: activity ?? (energy === EnergyUseEnum.Sleep ? energy.description : undefined),
    };
  });
}

const title = (heading: string, dates: string) =>
  markup`<div class="chart-title"><h2 class="large-text">${heading}</h2><h3 class="default-text">${dates}</h3></div>`;

interface Day {
  readonly date: LocalDate;
  readonly quarters: readonly Quarter[];
}

const weekTable = (days: readonly Day[]) =>
  markup`<table class="week-table"><thead>${headings(
    '',
    ...['12 am', '6 am', '12 pm', '6 pm'].map((time) => [time, QUARTERS_A_DAY / 4] as const),
  )}</thead><tbody>${days.map(
    ({ date, quarters }) =>
      markup`<tr><td class="day-name">${formatDate(date, StandardDateFormat.ShortDayName)}</td>${quarters.map(
        ({ kind }) => markup`<td class="week-table-cell ${classOf(kind)}"></td>`,
      )}</tr>`,
  )}</tbody></table>`;

/** "9 am", "9:15", "9:30" … */
const labelsOfDay = () =>
  Array.from({ length: QUARTERS_A_DAY }, (_, place) =>
    formatTime(LocalTime.MIDNIGHT.plusMinutes(15 * place), place % 4 === 0 ? 'h a' : 'h:mm'),
  );

function quarterRow({ kind, activity }: Quarter, label: string, isOnTheHour: boolean) {
  const levels = energies.map(
    (energy) =>
      markup`<td class="day-table-cell ${classOf(kind === energy ? energy : 'PastEmpty')}"></td>`,
  );
  const row = isOnTheHour
    ? markup`<tr><th class="on-hour-row">${label}</th>`
    : markup`<tr class="off-hour-row"><th>${label}</th>`;
  return markup`${row}${levels}<td class="day-table-cell activity-entry">${activity}</td></tr>`;
}

/** A row for each hour, or for each quarter where they differ. */
function dayTable({ quarters }: Day, labels: readonly string[]) {
  const rows = labels.flatMap((_, place) => {
    if (place % 4 !== 0) return [];
    const hour = quarters.slice(place, place + 4);
    const isUniform = hour.every(
      ({ kind, activity }) => kind === hour[0]?.kind && activity === hour[0].activity,
    );
    return (isUniform ? hour.slice(0, 1) : hour).map((quarter, part) =>
      quarterRow(quarter, labels[place + part] ?? '', part === 0),
    );
  });
  return markup`<table class="day-table"><thead>${headings('', ['ENERGY USE', 4])}${headings(
    '',
    ...energies.map(nameOf),
    'ACTIVITY',
  )}</thead><tbody>${rows}</tbody></table>`;
}

/** A chart of each week, then each day up to today by its hours. */
export function activityEnergyReport(diary: Diary, clock: Clock, user: User): string {
  const time = LocalDateTime.now(clock);
  const today = time.toLocalDate();
  const now = quarterOf(time);
  const labels = labelsOfDay();
  const weeks = getWeeks(diary, today).map((week) => ({
    ...getWeekRangeLabels(week, diary),
    days: daysFrom(week.startDay, week.endDay).map((date) => ({
      date,
      quarters: quartersOf(diary, date, now),
    })),
  }));
  const key = energies.map((energy) => markup`<b class="${classOf(energy)}">${nameOf(energy)}</b>`);
  const days = weeks.flatMap((week) => week.days).filter(({ date }) => !date.isAfter(today));
  return reportPage({
    clock,
    style,
    header: diaryHeader(diary, user),
    body: [
      markup`<div class="energy-key"><b>KEY:</b>${key}</div><div class="energy-charts">`,
      ...weeks.flatMap((week) => [
        title(week.dayRangeLabel, week.dateRangeLabel),
        weekTable(week.days),
      ]),
      ...days.flatMap((day) => [
        title(`Day ${dayNumber(diary, day.date)}`, longDate(day.date)),
        dayTable(day, labels),
      ]),
      markup`</div>`,
    ],
  });
}
