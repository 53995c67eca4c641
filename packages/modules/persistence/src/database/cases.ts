import type { Sql } from '@ql/platform/database';

import type { Database, View } from './database';
import { openAt, storedVersion, type Version } from './migration';
import type { ObjectSchema, Query } from './types';

// What must hold on every engine. The cases also run in a browser's page, where there is no test runner.

type Open = () => Promise<Sql>;

function equal(actual: unknown, expected: unknown) {
  const [found, wanted] = [actual, expected].map((value) => JSON.stringify(value));
  if (found !== wanted) throw new Error(`Expected ${wanted}, found ${found}`);
}

function refused(action: () => unknown, message: string) {
  let problem = 'nothing';
  try {
    action();
  } catch (error) {
    problem = String(error);
  }
  if (!problem.includes(message)) throw new Error(`Expected "${message}", found ${problem}`);
}

class Task {
  static readonly schema: ObjectSchema = {
    name: 'Task',
    primaryKey: 'id',
    properties: { id: 'string', name: 'string' },
  };
  id!: string;
  name!: string;
}

class Place {
  static readonly schema: ObjectSchema = {
    name: 'Place',
    embedded: true,
    properties: { city: 'string', task: 'Task' },
  };
  city!: string;
  task!: Task | null;
}

class Goal {
  static readonly schema: ObjectSchema = {
    name: 'Goal',
    primaryKey: 'id',
    properties: {
      id: 'int',
      title: 'string',
      done: { type: 'bool', indexed: true },
      note: 'string?',
      weight: 'float?',
      labels: 'string[]',
      task: 'Task',
      tasks: 'Task[]',
      place: 'Place?',
      places: 'Place[]',
    },
  };
  id!: number;
  title!: string;
  done!: boolean;
  note!: string | null;
  weight!: number | null;
  labels!: string[];
  task!: Task | null;
  tasks!: Task[];
  place!: Place | null;
  places!: Place[];
}

const run: Task = { id: 'r', name: 'Run' };
const walk: Task = { id: 'w', name: 'Walk' };

const openGoals = async (open: Open) =>
  openAt(await open(), [{ schemaVersion: 0, schema: [Goal, Task, Place] }], 0);

const idsOf = (database: Database, query?: Query<Goal>) =>
  database.objects(Goal, query).map(({ id }) => id);

async function openThreeGoals(open: Open) {
  const database = await openGoals(open);
  database.write(() => {
    database.create(Goal, { id: 1, title: 'Run 100%', done: true, note: 'a', task: run });
    database.create(Goal, { id: 3, title: 'run_fast', done: false, note: 'b', task: walk });
    database.create(Goal, { id: 2, title: 'Prune', done: false, note: null, task: null });
  });
  return database;
}

const layer: Readonly<Record<string, (open: Open) => Promise<void>>> = {
  async 'objects come back whole from a closed file'(open) {
    const before = await openGoals(open);
    before.write(() => {
      before.create(Task, run);
      const [task] = before.objects(Task);
      if (!task) throw new Error('The task is gone');
      before.create(Goal, {
        id: 1,
        title: 'Zoë’s “5 km”',
        done: false,
        weight: 0.1,
        labels: ['a', 'b'],
        task,
        tasks: [walk, task],
        place: { city: 'Leeds', task },
        places: [{ city: 'York', task: null }],
      });
    });
    before.close();

    const database = await openGoals(open);
    const goal = database.object(Goal, 1);
    equal(goal, {
      id: 1,
      title: 'Zoë’s “5 km”',
      done: false,
      note: null,
      weight: Math.fround(0.1),
      labels: ['a', 'b'],
      task: run,
      tasks: [walk, run],
      place: { city: 'Leeds', task: run },
      places: [{ city: 'York', task: null }],
    });
    equal([goal instanceof Goal, goal?.place instanceof Place], [true, true]);
    equal(database.object(Goal, 2), undefined);
  },

  async 'a new file whose making was cut short gets all its tables with the next write'(open) {
    const fail = () => {
      throw new Error('no battery');
    };
    const sql = await open();
    const opened = openAt({ ...sql, define: fail }, [{ schemaVersion: 0, schema: [Task] }], 0);
    refused(() => opened.write(() => opened.create(Task, run)), 'no battery');
    sql.close();

    const database = await openGoals(open);
    const create = () => database.create(Task, run);
    refused(() => database.write(() => [create(), fail()]), 'no battery');
    equal(database.objects(Task), []);
    database.write(create);
    equal([database.objects(Task), database.objects(Goal)], [[run], []]);
  },

  async 'queries find, order and limit'(open) {
    const database = await openThreeGoals(open);
    const [task] = database.objects(Task);
    const queries: [Query<Goal>, number[]][] = [
      [{}, [1, 3, 2]],
      [{ where: { title: 'Prune' } }, [2]],
      [{ where: { done: false } }, [3, 2]],
      [{ where: { done: false }, orderBy: 'id', limit: 1 }, [2]],
      [{ where: { note: null } }, [2]],
      [{ where: { note: { notNull: true } } }, [1, 3]],
      [{ where: { id: { from: 2, before: undefined } } }, [3, 2]],
      [{ where: { id: [{ from: 1, before: 3 }, { notNull: true }] } }, [1, 2]],
      [{ where: { id: { in: [2, 3, 4] }, done: { in: [false] } } }, [3, 2]],
      [{ where: { title: { beginsWith: 'RUN' } } }, [1, 3]],
      [{ where: { title: { contains: 'run' } } }, [1, 3, 2]],
      [{ where: { title: { contains: '0%' } } }, [1]],
      [{ where: { title: { beginsWith: 'run_' } } }, [3]],
      [{ where: { task } }, [1]],
      [{ where: { task: null } }, [2]],
      [{ orderBy: 'title' }, [2, 1, 3]],
      [{ orderBy: 'done', descending: true }, [1, 2, 3]],
      [{ distinct: 'done', orderBy: 'id', descending: true }, [3, 1]],
    ];
    for (const [query, ids] of queries) equal([query, idsOf(database, query)], [query, ids]);
    refused(() => database.objects('Gaol'), 'The database has no type Gaol');
    refused(() => database.objects<{ tilte: string }>('Goal', { orderBy: 'tilte' }), 'tilte');
  },

  async 'what has grown for years is read in parts, the newest first'(open) {
    const database = await openGoals(open);
    const [labels, tasks] = [['a'], [run, walk]];
    database.write(() => {
      for (let id = 1; id <= 5; id++) {
        database.create(Goal, { id, title: `${id % 2}`, done: false, labels, tasks }, 'update');
      }
    });
    const idsIn = (goals: readonly Goal[]) => goals.map(({ id }) => id);
    equal(Array.from(database.portions(Goal, 2), idsIn), [[5, 4], [3, 2], [1]]);
    const [newest] = database.objects(Goal, { descending: true, limit: 1, without: 'tasks' });
    if (!newest) throw new Error('The goal is gone');
    equal([newest.id, newest.labels, newest.tasks], [5, labels, []]);
    equal([...database.items(newest, 'tasks', 1)], [[walk], [run]]);
    const goalsWith = (...items: Task[]) => idsIn(database.holdersAtEnd(Goal, 'tasks', items));
    equal([goalsWith(...database.objects(Task)), goalsWith()], [[1, 2, 3, 4, 5], []]);
  },

  async 'what was read never changes'(open) {
    const database = await openThreeGoals(open);
    const goals = database.objects(Goal, { where: { done: false } });
    database.write(() => {
      for (const goal of goals) database.update(goal, { done: true, title: 'Done' });
    });
    equal([goals[0]?.title, idsOf(database, { where: { done: true } })], ['run_fast', [1, 3, 2]]);
    database.write(() => database.delete(goals));
    equal([goals.length, idsOf(database)], [2, [1]]);
    refused(() => database.write(() => database.update(goals, {})), 'Only an object that was read');
    refused(
      () => database.write(() => goals.forEach((goal) => database.update(goal, {}))),
      'This Goal was deleted',
    );
  },

  async 'a known key is refused or updated, also inside another object'(open) {
    const database = await openThreeGoals(open);
    const renamed = { id: 'r', name: 'Sprint' };
    const create = (goal: Partial<Goal>, mode?: 'new' | 'update') =>
      database.write(() => database.create(Goal, goal, mode));
    refused(() => create({ id: 1, title: '', done: false }), 'UNIQUE');
    refused(() => create({ id: 4, title: '', done: false, task: renamed }), 'UNIQUE');
    create({ id: 1, note: null, tasks: [renamed] }, 'update');
    const { title, note, task, tasks } = database.object(Goal, 1) ?? {};
    equal([title, note, task, tasks], ['Run 100%', null, renamed, [renamed]]);
    create({ id: 4, title: 'New', done: false, task: { ...renamed } }, 'update');
    equal([idsOf(database), database.objects(Task).length], [[1, 3, 2, 4], 2]);
  },

  async 'an object is changed by its key, and its lists grow'(open) {
    const database = await openThreeGoals(open);
    database.write(() => {
      const known = [
        database.set(Goal, 1, { title: 'It’s "new"', note: null, task: walk }),
        database.append(Goal, 1, 'labels', ['a', 'b']),
        database.append(Goal, 1, 'labels', ['c']),
        database.append(Goal, 1, 'places', [{ city: 'York', task: null }]),
        database.set(Goal, 4, { title: '' }),
        database.append(Goal, 4, 'labels', ['a']),
      ];
      equal(known, [true, true, true, true, false, false]);
      refused(() => database.set(Goal, 1, JSON.parse('{"done":null}')), 'Goal.done must be');
    });
    const { title, done, note, task, labels, places } = database.object(Goal, 1) ?? {};
    equal([title, done, note, task], ['It’s "new"', true, null, walk]);
    equal([labels, places], [['a', 'b', 'c'], [{ city: 'York', task: null }]]);
    equal(database.object(Goal, 3)?.labels, []);
  },

  async 'a value that does not fit its field is refused'(open) {
    const database = await openGoals(open);
    const wrong: [values: object, message: string][] = [
      [{ title: undefined }, 'Goal.title must be of type string'],
      [{ done: null }, 'Goal.done must be of type bool'],
      [{ weight: NaN }, 'Goal.weight must be of type float?'],
      [{ labels: [1] }, 'Goal.labels must be of type string[]'],
      [{ task: 'r' }, 'Goal.task must be of type Task'],
      [{ titel: 'Run' }, 'Goal has no field titel'],
    ];
    for (const [values, message] of wrong) {
      const goal = { id: 1, title: 'Run', done: false, ...values };
      refused(() => database.write(() => database.create('Goal', goal)), message);
    }
    equal(idsOf(database), []);
  },

  async 'a write is stored whole or not at all'(open) {
    const database = await openGoals(open);
    const create = () => database.create(Task, run);
    const fail = () => {
      create();
      throw new Error('no battery');
    };
    refused(create, 'A change needs a write around it');
    refused(() => database.write(fail), 'no battery');
    refused(() => database.write(async () => create()), 'A write must not wait');
    refused(() => database.write(() => database.write(create)), 'A write is going on already');
    equal(database.objects(Task), []);
    equal(
      database.write(() => database.objects(Task).length),
      0,
    );
    database.write(create);
    equal(database.objects(Task), [run]);
  },

  async 'a link to a deleted object is null, and falls out of lists'(open) {
    const database = await openGoals(open);
    database.write(() => {
      database.create(Goal, { id: 1, title: '', done: false, task: run, tasks: [walk] });
      database.delete(database.objects(Task));
      database.create(Task, walk);
    });
    const { task, tasks } = database.object(Goal, 1) ?? {};
    equal([task, tasks], [null, []]);
    equal(idsOf(database, { where: { task: null } }), [1]);
    equal(database.unlinked(Task), [walk]);
  },
};

interface Pill {
  code: string;
  mark?: string;
}

interface Box {
  id: string;
  name: string | null;
  size: string | number;
  pill: Pill | null;
  pills: Pill[];
}

const pillSchema: ObjectSchema = { name: 'Pill', properties: { code: 'string' } };
const embeddedPillSchema: ObjectSchema = { ...pillSchema, embedded: true };
const boxSchema: ObjectSchema = {
  name: 'Box',
  primaryKey: 'id',
  properties: { id: 'string', name: 'string', size: 'string', pill: 'Pill', pills: 'Pill[]' },
};

/** Two boxes that share a pill, and a function that moves them to other types. */
async function openBoxes(open: Open, types: ObjectSchema[] = [boxSchema, pillSchema]) {
  const sql = await open();
  const database = openAt(sql, [{ schemaVersion: 0, schema: types }], 0);
  database.write(() => {
    database.create('Box', { id: 'a', name: 'A', size: 'big', pill: { code: '1' } });
    const { pill } = database.object<Box>('Box', 'a') ?? {};
    database.create('Box', { id: 'b', name: 'B', size: 'big', pills: [pill, { code: '2' }] });
  });
  const move = (schema: ObjectSchema[], migration: Version['migration']) => {
    const next = { schemaVersion: 1, schema, migration, resolveEmbeddedConstraints: true };
    return openAt(sql, [{ schemaVersion: 0, schema: types }, next], 1);
  };
  return { sql, move };
}

const migrations: typeof layer = {
  async 'a migration keeps what fits, and its old view shows what was'(open) {
    const { sql, move } = await openBoxes(open);
    const properties = { id: 'string', name: 'string?', size: 'int', pills: 'Pill[]' };
    const listed = (view: View) =>
      view.objects<Box>('Box').map(({ id, name, size, pill }) => [id, name, size, pill]);
    const database = move(
      [{ ...boxSchema, primaryKey: 'name', properties }, pillSchema],
      (old, now) => {
        equal(listed(now), [
          ['a', 'A', 0, null],
          ['b', 'B', 0, null],
        ]);
        now.delete(now.objects<Box>('Box', { where: { id: 'a' } }));
        now.delete(now.objects('Pill'));
        equal(listed(old), [
          ['a', 'A', 'big', { code: '1' }],
          ['b', 'B', 'big', null],
        ]);
        equal(old.object<Box>('Box', 'b')?.pills, [{ code: '1' }, { code: '2' }]);
      },
    );
    equal(database.object('Box', 'B'), { id: 'b', name: 'B', size: 0, pills: [] });
    equal(
      [storedVersion(sql), sql.all("SELECT name FROM sqlite_temp_master WHERE name = 'Box'")],
      [1, []],
    );
  },

  async 'a type that becomes embedded is copied into all that hold it'(open) {
    const { sql, move } = await openBoxes(open);
    const database = move([boxSchema, embeddedPillSchema], (old, now) => {
      now.update(now.objects('Pill')[0] ?? {}, { code: '3' });
      equal(old.unlinked('Pill'), []);
    });
    const boxes = database.objects<Box>('Box').map(({ pill, pills }) => [pill, pills]);
    equal(boxes, [
      [{ code: '3' }, []],
      [null, [{ code: '3' }, { code: '2' }]],
    ]);
    equal(sql.all("SELECT name FROM sqlite_master WHERE name = 'Pill'"), []);
  },

  async 'objects that are no longer embedded stay in their lists'(open) {
    const { move } = await openBoxes(open, [boxSchema, embeddedPillSchema]);
    const keyed = {
      name: 'Pill',
      primaryKey: 'mark',
      properties: { mark: 'string', code: 'string' },
    };
    const database = move([boxSchema, keyed], (_, now) => {
      now.objects<Pill>('Pill').forEach((pill, index) => now.update(pill, { mark: `m${index}` }));
    });
    const pills = [
      { mark: 'm1', code: '1' },
      { mark: 'm2', code: '2' },
    ];
    equal(database.object<Box>('Box', 'b')?.pills, pills);
    equal(database.object('Pill', 'm0'), { mark: 'm0', code: '1' });
  },

  async 'a migration that fails leaves the file as it was'(open) {
    const { sql, move } = await openBoxes(open);
    const changed = { ...boxSchema, properties: { ...boxSchema.properties, since: 'string' } };
    const content = () => sql.all('SELECT * FROM sqlite_master, "Box", "Pill"');
    const before = content();
    const fail = () => {
      throw new Error('no battery');
    };
    refused(() => move([changed, pillSchema], undefined), 'No migration to schema version 1');
    refused(
      () => move([changed, pillSchema], (_, now) => now.deleteType('Pill') ?? fail()),
      'no battery',
    );
    refused(
      () => move([{ ...changed, primaryKey: 'since' }, pillSchema], () => undefined),
      'UNIQUE',
    );
    equal([storedVersion(sql), content()], [0, before]);
  },
};

export const databaseCases = { ...layer, ...migrations };
