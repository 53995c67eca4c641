import { openEngine } from '@ql/platform/database';
import { expect, test } from 'vitest';

import { mendTables } from './mend-tables';
import { openAt } from './migration';

const schema = ['Note', 'Task', 'RealmPatientTask'].map((name) => ({
  name,
  primaryKey: 'id',
  properties: { id: 'int', text: 'string' },
}));
const text = 'x'.repeat(300);

async function open(name: string) {
  const sql = await openEngine(name, '5e'.repeat(32), mendTables);
  return { sql, database: openAt(sql, [{ schemaVersion: 0, schema }], 0) };
}

/** A hundred notes and tasks, twelve on a page, and damaged pages. */
async function openDamaged(name: string, pages: string) {
  const { sql, database } = await open(name);
  database.write(() => {
    for (const type of schema) {
      for (let id = 1; id <= 100; id++) database.create(type.name, { id, text });
    }
  });
  for (const { pageno } of sql.all<{ pageno: number }>(`SELECT pageno FROM dbstat WHERE ${pages}`))
    sql.run('UPDATE sqlite_dbpage SET data = randomblob(4096) WHERE pgno = ?', [pageno]);
  sql.close();
  return (await open(name)).database;
}

const NOTES = "name = 'Note' AND path = '/003/'";

test.each([
  ['records', NOTES, 89],
  ['records, and another one', "name = 'Note' AND path IN ('/003/', '/006/')", 77],
  ['an index', "name = 'Note.key'", 101],
  ['the count of rows', "name = 'sqlite_sequence'", 101],
])('beside a damaged page of %s all is there and can be changed', async (name, pages, left) => {
  const database = await openDamaged(name, pages);
  const add = (type: string) =>
    database.write(() => {
      database.create(type, { id: 101, text });
      return database.objects(type).length;
    });
  expect(() => add('Note')).toThrow('malformed');
  expect([add('Task'), add('Note')]).toEqual([101, left]);
  database.close();
  expect((await open(name)).database.object('Note', 101)).toEqual({ id: 101, text });
});

test('what is fetched again or made anew finds the places of the lost rows', async () => {
  const type = 'RealmPatientTask';
  const database = await openDamaged('places', `name = '${type}' AND path = '/003/'`);
  expect(() => database.objects(type)).toThrow('malformed');
  const rows = database.objects<{ id: number; text: string }>(type);
  expect(rows.map(({ id }) => id)).toEqual(Array.from({ length: 100 }, (_, place) => place + 1));
  expect(rows.filter((row) => row.text === text)).toHaveLength(88);
});

test('a write that meets a damaged page stores nothing, even if it goes on', async () => {
  const database = await openDamaged('write', NOTES);
  const write = () =>
    database.write(() => {
      database.create('Task', { id: 101, text });
      expect(() => database.objects('Note')).toThrow('malformed');
      database.create('Task', { id: 102, text });
    });
  expect(write).toThrow('A damaged page ended the transaction');
  expect(database.objects('Task')).toHaveLength(100);
});
