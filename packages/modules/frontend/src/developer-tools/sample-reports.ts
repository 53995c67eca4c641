import { LocalDate, type Clock } from '@ql/core/dates';
import { markup } from '@ql/core/formatting';

import { longDate } from '../reports/dates';
import { dayHeader, headings, reportHeader, reportPage } from '../reports/page';
import { pictureOf } from '../reports/page-style';

const drinks = {
  water: '#7cc4e8',
  alcohol: '#8c1d40',
  coffee: '#5b3a21',
  fizzy: '#c0392b',
  'decaffeinated-coffee': '#a47551',
  juice: '#f39c12',
  'sugar-free-fizzy': '#7f8c8d',
  squash: '#e67e22',
};

/** Time, drink, fluid in, fluid out, wet and urge. */
const entries: readonly (readonly [
  string,
  keyof typeof drinks | '',
  string,
  string,
  string,
  string,
])[] = [
  ['07:10', '', '', '350 mL', 'No', '3'],
  ['07:30', 'coffee', '250 mL', '', '', ''],
  ['09:15', '', '', '200 mL', 'No', '2'],
  ['10:40', 'water', '200 mL', '', '', ''],
  ['12:30', 'juice', '150 mL', '180 mL', 'Damp', '4'],
  ['14:20', 'fizzy', '330 mL', '', '', ''],
  ['15:45', 'squash', '250 mL', '220 mL', 'No', '2'],
  ['17:30', 'decaffeinated-coffee', '250 mL', '', '', ''],
  ['19:00', 'alcohol', '175 mL', '240 mL', 'Wet', '4'],
  ['20:50', 'sugar-free-fizzy', '330 mL', '', '', ''],
  ['22:15', '', '', '300 mL', 'No', '3'],
];

const glass = (colour: string) => ({
  toSvgText: () =>
    markup`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="M5 2h14l-2 20H7z" fill="${colour}"/></svg>`,
});

const style = markup`
.fluid-in { display: flex; align-items: center; gap: 5px; }
.drink { width: 24px; height: 24px; background: center / contain no-repeat; }
${Object.entries(drinks).map(
  ([name, colour]) => markup`.${name} { background-image: ${pictureOf(glass(colour))}; }\n`,
)}
td { height: 30px; padding: 0 var(--table-padding); border-top: 1px solid var(--grey-light); }`;

const rows = entries.map(
  ([time, drink, fluidIn, fluidOut, wet, urge]) =>
    markup`<tr><td><b>${time}</b></td><td><div class="fluid-in"><div class="drink ${drink}"></div>${fluidIn}</div></td><td>${fluidOut}</td><td>${wet}</td><td>${urge}</td></tr>`,
);

const table = markup`<table><thead>${headings('Time', 'Fluid in', 'Fluid out', 'Wet', 'Urge score')}</thead><tbody>
<tr><td>06:55</td><td colspan="4">Got up</td></tr>${rows}<tr><td>22:40</td><td colspan="4">Went to bed</td></tr></tbody></table>`;

function sampleReport(days: number, clock: Clock): string {
  const start = LocalDate.now(clock).minusDays(days - 1);
  return reportPage({
    clock,
    style,
    header: reportHeader('Bladder diary', [
      markup`Patient: <b>Sam Sample</b>`,
      markup`Started: <b>${longDate(start)}</b>`,
      markup`Finished: <b>In progress</b>`,
    ]),
    body: Array.from({ length: days }, (_, day) => [
      dayHeader(`Day ${day + 1}`, longDate(start.plusDays(day))),
      table,
    ]).flat(),
  });
}

/** Their sizes are the load: some 95 and 54 thousand characters. */
export const sampleReports = (clock: Clock) => ({
  base: sampleReport(45, clock),
  /** As another program would write it. */
  modified: sampleReport(25, clock)
    .replace('<head>', '<head><title>Title</title>')
    .replace(/<\/?[a-z]\w*/g, (element) => element.toUpperCase()),
});
