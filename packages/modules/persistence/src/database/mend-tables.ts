import { isDamage, type Sql } from '@ql/platform/database';

import { Database } from './database';

interface Row {
  readonly id: number;
  readonly doc: string;
}

/** More than a phone can hold. */
const LAST_ID = 2 ** 40;

/** More than a page holds. Behind a damaged page of the tree lie thousands, and each costs a new connection. */
const MOST_LOST_IN_A_ROW = 200;

/** Nothing for a damaged page. Whatever else goes wrong must not count as that, or rows would be left out. */
function ifReadable<Found>(read: () => Found): Found | undefined {
  try {
    return read();
  } catch (error) {
    if (isDamage(error)) return undefined;
    throw error;
  }
}

/** The highest number for which this holds; for all lower ones it does, too. */
function highest(holds: (number: number) => boolean): number {
  let [known, limit] = [0, LAST_ID];
  while (limit - known > 1) {
    const middle = Math.floor((known + limit) / 2);
    if (holds(middle)) known = middle;
    else limit = middle;
  }
  return known;
}

/** An index has the ids still. Without one each number may be an id. */
function* idsBetween(sql: Sql, table: string, before: number, behind: number) {
  // Without the "+" SQLite would read the damaged table.
  const indexed = ifReadable(() =>
    sql.all<Pick<Row, 'id'>>(`SELECT id FROM "${table}" ORDER BY +id`),
  );
  if (!indexed) for (let id = before + 1; id < behind; id++) yield id;
  else for (const { id } of indexed) if (before < id && id < behind) yield id;
}

function rowsBetween(sql: Sql, table: string, before: number, behind: number): readonly Row[] {
  const rows: Row[] = [];
  let lost = 0;
  for (const id of idsBetween(sql, table, before, behind)) {
    const found = ifReadable(() =>
      sql.all<Row>(`SELECT id, doc FROM "${table}" WHERE id = ?`, [id]),
    );
    rows.push(...(found ?? []));
    lost = found ? 0 : lost + 1;
    if (lost === MOST_LOST_IN_A_ROW) break;
  }
  return rows;
}

/** A page holds neighbours: the rows before the first gap and behind the last one are read at once. */
function readableRows(sql: Sql, table: string): readonly Row[] {
  const select = <Found>(what: string, from: number, to: number): readonly Found[] =>
    from > to ? [] : sql.all(`SELECT ${what} FROM "${table}" WHERE id BETWEEN ? AND ?`, [from, to]);
  const areReadable = (from: number, to: number) =>
    !!ifReadable(() => select('sum(length(doc))', from, to));

  const end = highest((id) => areReadable(1, id));
  const start = LAST_ID - highest((count) => areReadable(LAST_ID - count, LAST_ID - 1));
  return [
    ...select<Row>('id, doc', 1, end),
    ...rowsBetween(sql, table, end, start),
    ...select<Row>('id, doc', Math.max(end + 1, start), LAST_ID - 1),
  ];
}

/** Others link to rows of these types, and one that can't be read is made anew or fetched again in its place. */
const renewed = [
  'RealmNotificationSchedule',
  'RealmPatientTask',
  'RealmProgrammePlan',
  'RealmTrackingDiary',
];

/** All rows, with nothing but their keys: the index has them still. */
const bareRows = (sql: Sql, table: string): readonly Row[] =>
  ifReadable(() =>
    sql.all<Row>(
      `SELECT id, json_object('id', doc->>'$.id') AS doc FROM "${table}" INDEXED BY "${table}.key"`,
    ),
  ) ?? [];

function rebuild(sql: Sql, table: string, rows: readonly Row[]) {
  const made = 'SELECT sql FROM sqlite_schema WHERE tbl_name = ? ORDER BY type DESC';
  const statements = sql.all<{ sql: string }>(made, [table]);
  new Database(sql, []).write(() => {
    // To drop the table is to read its damaged page.
    sql.run('PRAGMA writable_schema = ON');
    sql.run('DELETE FROM sqlite_schema WHERE tbl_name = ?', [table]);
    sql.run('PRAGMA writable_schema = RESET');
    // SQLite lets nobody else make the table in which it counts ids.
    sql.run('PRAGMA writable_schema = ON');
    for (const statement of statements) sql.run(statement.sql);
    for (const { id, doc } of rows)
      sql.run(`INSERT OR IGNORE INTO "${table}" VALUES (?, ?)`, [id, doc]);
  });
}

/** Makes each table that has a damaged page anew, from what its other pages hold. */
export function mendTables(sql: Sql) {
  const tables = sql.all<{ name: string }>("SELECT name FROM sqlite_schema WHERE type = 'table'");
  for (const { name } of tables) {
    const check = `PRAGMA integrity_check("${name}")`;
    const [found] = ifReadable(() => sql.all<{ integrity_check: string }>(check)) ?? [];
    if (found?.integrity_check === 'ok') continue;
    const rows = name === 'sqlite_sequence' ? [] : readableRows(sql, name);
    rebuild(sql, name, renewed.includes(name) ? [...rows, ...bareRows(sql, name)] : rows);
  }
}
