/*
 * Measures the document database against bare SQL or against a smaller set of rows: opening it,
 * writing to it, reading the head of the outbox and searching names of medicines. The preparations
 * open databases under names of their own, fill them, and return the two functions to be timed, so
 * filling is not part of the result. They share the helpers for rows, which keeps the stored
 * documents alike on both sides.
 */
import { type Database, openAt } from '@ql/persistence/database';
import { schemaConfigurations } from '@ql/persistence/schema';
import { openEngine } from '@ql/platform/database';

import type { Benchmarks } from '../bench';

interface OutboxRow {
  id: number;
  synced: boolean;
}

interface Alias {
  name: string;
}

/**
 * Gives the engine beside the layer on top of it, for benchmarks that also run bare SQL on the
 * same database.
 */
async function openLatest(name: string) {
  const sql = await openEngine(name);
  return { sql, database: openAt(sql, schemaConfigurations, 42) };
}

/** A new database gets its tables with the first transaction. */
async function openWithTables(name: string) {
  const opened = await openLatest(name);
  // An empty callback is enough here; without it a bare INSERT would find no table.
  opened.database.write(() => undefined);
  return opened;
}

const STEMS = [
  'Para',
  'Ibu',
  'Amoxi',
  'Napro',
  'Predni',
  'Metho',
  'Folic-para',
  'Ome',
  'Sertra',
  'Codei',
];

/**
 * Counts from 1, so numbers(3) is 1, 2, 3.
 */
const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);

const outboxRow = (id: number, synced: boolean) => ({
  id,
  itemType: 'Goal',
  localId: `goal-${id}`,
  synced,
  abandoned: false,
  connectionErrorCount: 0,
  unknownErrorCount: 0,
});

const goal = (id: string) => ({ id, title: 'Walk to the shop', whenCreated: '2026-03-04T10:30Z' });

/**
 * The unsent row with the lowest id, as a list of one row, or an empty list when everything was
 * sent.
 */
const headOfOutbox = (database: Database) =>
  database.objects<OutboxRow>('RealmSynchronisation', {
    where: { synced: false },
    orderBy: 'id',
    limit: 1,
  });

/**
 * Marks the first rows as sent and leaves ten after them unsent: with 100, the ids 1 to 100 are
 * synced, 101 to 110 are not, and the head is 101.
 */
function fillOutbox(database: Database, sent: number) {
  database.write(() => {
    for (const id of numbers(sent + 10)) {
      database.create('RealmSynchronisation', outboxRow(id, id <= sent));
    }
  });
}

async function openAndReadHead(name: string) {
  const { database } = await openLatest(name);
  headOfOutbox(database);
  database.close();
}

export const benchmarks: Benchmarks = {
  'opening 50,000 objects, and the head of the outbox': {
    against: 'an empty file',
    atMost: 1.5,
    async prepare() {
      const { database } = await openLatest('full');
      fillOutbox(database, 25_000);
      // These 25,000 goals and the 25,010 rows of the outbox make up the 50,000 objects.
      database.write(() => {
        for (const id of numbers(25_000)) database.create('RealmGoal', goal(`goal-${id}`));
      });
      // Closed here because every timed run opens the database by its name again.
      database.close();
      // The tables are made before the timing, so the baseline opens an existing database too.
      (await openWithTables('empty')).database.close();
      return {
        measured: () => openAndReadHead('full'),
        baseline: () => openAndReadHead('empty'),
      };
    },
  },

  '1,000 transactions of a record and its outbox row': {
    against: 'the same rows by bare SQL',
    atMost: 4,
    limit: 1000,
    async prepare() {
      const { database } = await openLatest('layer');
      const { sql } = await openWithTables('bare');
      // Lives outside the baseline function, so the ids go on from run to run: 1 to 1,000 in the
      // first, 1,001 to 2,000 in the next.
      let last = 0;
      const highest = () =>
        database.objects<OutboxRow>('RealmSynchronisation', {
          orderBy: 'id',
          descending: true,
          limit: 1,
        })[0]?.id ?? 0;
      return {
        measured() {
          for (const _ of numbers(1000)) {
            database.write(() => {
              // Looked up inside the transaction, so the lookup counts towards the measured time.
              // An empty outbox gives 0, and so the first id is 1.
              const id = highest() + 1;
              database.create('RealmGoal', goal(`goal-${id}`));
              database.create('RealmSynchronisation', outboxRow(id, false));
            });
          }
        },
        baseline() {
          for (const _ of numbers(1000)) {
            last += 1;
            // One transaction for each pair of rows, as on the measured side, so both commit 1,000
            // times in a run.
            sql.run('BEGIN IMMEDIATE');
            sql.run('INSERT INTO "RealmGoal" (doc) VALUES (?)', [
              JSON.stringify(goal(`goal-${last}`)),
            ]);
            sql.run('INSERT INTO "RealmSynchronisation" (doc) VALUES (?)', [
              JSON.stringify(outboxRow(last, false)),
            ]);
            sql.run('COMMIT');
          }
        },
      };
    },
  },

  'the head of an outbox with 20,000 sent rows': {
    against: 'one with 100',
    atMost: 2,
    async prepare() {
      const [long, short] = [await openLatest('long outbox'), await openLatest('short outbox')];
      fillOutbox(long.database, 20_000);
      fillOutbox(short.database, 100);
      // Both outboxes have ten unsent rows, so the number of sent rows before the head is the only
      // difference between the two sides.
      const read = (database: Database) => () => {
        for (const _ of numbers(100)) headOfOutbox(database);
      };
      return { measured: read(long.database), baseline: read(short.database) };
    },
  },

  'both passes of the medicine search over 16,600 names': {
    against: 'one bare scan of the names',
    atMost: 3,
    async prepare() {
      const { sql, database } = await openLatest('medicines');
      database.write(() => {
        for (const id of numbers(16_600)) {
          const medicinalProduct = {
            id: `product-${id}`,
            sourceId: 'source',
            sourceVersion: '1',
            sourceIdentifier: `${id}`,
            name: `Medicine ${id}`,
          };
          // For id 10 the stem is 'Para' (10 % 10 is 0) and the strength 300 (10 % 7 is 3), which
          // gives 'Para10 300 mg tablets'. A remainder of 5 gives the '500' that the search asks
          // for.
          const name = `${STEMS[id % STEMS.length]}${id} ${id % 7}00 mg tablets`;
          database.create('RealmMedicinalProductAlias', { id: `${id}`, name, medicinalProduct });
        }
      });
      // The two passes differ in their first condition: 'Folic-para' has 'para' only further on,
      // so it can match the second pass but not the first.
      const search = (first: { beginsWith: string } | { contains: string }) =>
        database.objects<Alias>('RealmMedicinalProductAlias', {
          where: { name: [first, { contains: '500' }] },
          distinct: 'name',
          orderBy: 'name',
          limit: 30,
        });
      // The leading % rules out a seek in an index, so the scan has to look at every name.
      const scan = `SELECT count(*) FROM "RealmMedicinalProductAlias" WHERE doc->>'$.name' LIKE '%para%'`;
      return {
        measured: () => [search({ beginsWith: 'para' }), search({ contains: 'para' })],
        baseline: () => sql.all(scan),
      };
    },
  },
};
