import type { Part, Tag } from './read-page';

/** No phone shows more; a mistaken number would take for ever. */
const MOST_COLUMNS = 100;

const isTag = (part: Part) => typeof part === 'object';
const isRow = ({ name }: Tag) => name === 'tr';

/** Rows may stand in a head and a body, which look the same. */
const withoutGroups = (parts: readonly Part[]): readonly Tag[] =>
  parts
    .filter(isTag)
    .flatMap((tag) => (/^t(?:head|body|foot)$/.test(tag.name) ? tag.parts.filter(isTag) : tag));

const spanOf = (written: string | undefined, most: number) =>
  Math.min(Math.max(Number(written) || 1, 1), most);

/** Row by row, the cell that covers each column; some reach over several. */
function coveredPlaces(rows: readonly Tag[]): readonly (readonly (Tag | undefined)[])[] {
  const places = rows.map((): (Tag | undefined)[] => []);
  let columns = 0;
  for (const [y, { parts }] of rows.entries()) {
    let x = 0;
    for (const cell of parts.filter(isTag)) {
      while (places[y]?.[x]) x += 1;
      if (x === MOST_COLUMNS) break;
      columns = Math.max(columns, x + 1);
      const end = Math.min(x + spanOf(cell.attributes.colspan, MOST_COLUMNS), MOST_COLUMNS);
      for (const row of places.slice(y, y + spanOf(cell.attributes.rowspan, rows.length))) {
        for (let column = x; column < end; column++) row[column] ??= cell;
      }
    }
  }
  return places.map((row) => Array.from({ length: columns }, (_, x) => row[x]));
}

/** Gives each cell its share of the width, and each row an empty cell where one above reaches down or none was written. */
export function inColumns(table: readonly Part[]): readonly Tag[] {
  const tags = withoutGroups(table);
  const rows = tags.filter(isRow);
  const drawn = coveredPlaces(rows).map((places, y) => {
    const parts = places.flatMap((cell, x) => {
      if (cell && cell === places[x - 1]) return [];
      const columns = cell ? places.filter((other) => other === cell).length : 1;
      const share = String((100 * columns) / places.length);
      if (cell && rows[y]?.parts.includes(cell)) return { ...cell, attributes: { share } };
      const attributes = { share, ...(cell && { continued: '' }) };
      return { name: 'td', attributes, parts: [] };
    });
    return { name: 'tr', attributes: {}, parts };
  });
  return [...tags.filter((tag) => !isRow(tag)), ...drawn];
}
