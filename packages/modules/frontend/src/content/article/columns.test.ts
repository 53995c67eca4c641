import { expect, test } from 'vitest';

import { readPage, type Part } from './read-page';

const partsOf = (part?: Part) => (typeof part === 'object' ? part.parts : []);
const textOf = (part: Part): string =>
  typeof part === 'string' ? part : part.parts.map(textOf).join('');

/** What a cell holds, and its share of the width. One that goes on from above has a quote, an empty one a dot. */
function draw(cell: Part): string {
  const { share, continued } = typeof cell === 'object' ? cell.attributes : {};
  return `${textOf(cell) || (continued === undefined ? '·' : '"')} ${Math.round(Number(share))}`;
}

test.each([
  [
    'a cell keeps its column in each row that it reaches over',
    '<tr><th>Day<th>Time<th>Dose</tr><tr><td rowspan=2>Monday<td>am<td>10</tr><tr><td>pm<td>5</tr>',
    ['Day 33, Time 33, Dose 33', 'Monday 33, am 33, 10 33', '" 33, pm 33, 5 33'],
  ],
  [
    'also where it reaches over columns',
    '<thead><tr><th colspan=2 rowspan=2>A<th>B</tr></thead><tr><td>C</tr><tr><td>D<td>E<td>F</tr>',
    ['A 67, B 33', '" 67, C 33', 'D 33, E 33, F 33'],
  ],
  [
    'what is missing at the end of a row leaves its place empty',
    '<tr><td colspan=999>All</tr><tr><td>A<td>B</tr><tr><td>C</tr>',
    ['All 100', 'A 50, B 50', 'C 50, · 50'],
  ],
])('%s', (_, html, rows) => {
  const [table] = readPage(`<table>${html}</table>`);
  expect(partsOf(table).map((row) => partsOf(row).map(draw).join(', '))).toEqual(rows);
});

test('cells that reach down push others no further than the hundredth column', () => {
  const [table] = readPage(`<table>${'<tr><td rowspan=999>A</tr>'.repeat(101)}</table>`);
  const rows = partsOf(table).map(partsOf);
  expect(new Set(rows.map(({ length }) => length))).toEqual(new Set([100]));
  expect(rows.slice(-2).map((row) => row.map(textOf).join(''))).toEqual(['A', '']);
});
