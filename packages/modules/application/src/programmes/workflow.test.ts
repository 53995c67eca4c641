import type { Fault } from '@ql/clinic';
import { throwIfUndefined } from '@ql/core/errors';
import {
  definePlan,
  getAllTasks,
  ProgrammeAbandonmentReason,
  registerProgrammePlanFactory,
  type Programme,
} from '@ql/domain/programmes';
import { StoredProgramme, StoredProgrammePlan } from '@ql/persistence/programmes';
import { analytics } from '@ql/platform/analytics/memory';
import { alert } from '@ql/platform/dialogs/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { programmeByIdSelector, programmesActions } from '@ql/state/programmes';
import { authenticationActions } from '@ql/state/sign-in';
import { expect, test } from 'vitest';

import { phoneOfEachTest } from '../testing';

const USERNAME = 'assessment@example.org';
const PLAN = 'MORVA-WXL-CORONAVIRUS-ASSESSMENT';

const articles = { packageId: 'package', prefix: 'article-' };
const looks = { name: '', theme: 'red', strapline: '', summary: '', blurHash: '', articles };
const part = { name: '', progressLabel: '' };

registerProgrammePlanFactory(
  definePlan('BROKEN', {
    ...looks,
    parts: { a: { ...part, tasks: { same: '' } }, b: { ...part, tasks: { same: '' } } },
  }),
);
registerProgrammePlanFactory(
  definePlan(PLAN, {
    ...looks,
    parts: {
      start: { ...part, tasks: { welcome: 'Welcome' } },
      topics: { ...part, canBeSkipped: true, tasks: { sleep: 'Sleep', food: 'Food' } },
      end: { ...part, opens: { weeks: 1, after: 'welcome' }, tasks: { review: 'Review' } },
    },
  }),
);

const { clinic, phone } = phoneOfEachTest(USERNAME);
const { abandon, completeTask, skipTask, start } = programmesActions;

const programmes = () => phone().state().programmes;
const current = ({ id }: Programme) => throwIfUndefined(programmeByIdSelector(phone().state(), id));

function begin(): Programme {
  phone().dispatch(start.request(throwIfUndefined(programmes().available[0])));
  return throwIfUndefined(programmes().started[0]);
}

function identityOf(started: Programme, localId: string) {
  const programme = current(started);
  const isAsked = ({ id }: { id: string }) => id === `${PLAN}::${localId}`;
  const part = throwIfUndefined(programme.plan.parts.find(({ tasks }) => tasks.some(isAsked)));
  return { programme, part, task: throwIfUndefined(part.tasks.find(isAsked)) };
}

const complete = (programme: Programme, task: string) =>
  phone().dispatch(completeTask.request({ programmeTaskIdentity: identityOf(programme, task) }));
const skip = (programme: Programme, task: string) =>
  phone().dispatch(skipTask.request(identityOf(programme, task)));

/** What the clinic has of a course, without the times. */
const received = () =>
  Object.entries(clinic().account(USERNAME).patient.records).flatMap(([path, body]) =>
    path.includes('/programmes/') ? [JSON.stringify(body).replaceAll(/:"20[^"]+Z"/g, '')] : [],
  );

async function signInAgain() {
  phone().dispatch(authenticationActions.logout.request());
  await phone().settle();
  await phone().signIn(USERNAME);
}

test.each<[string, Fault[]]>([
  ['at once', []],
  ['after hours without a network', [{ path: '*', cut: 'before' }]],
  [
    'in spite of errors',
    [
      { path: '*/tasks', status: 500, times: 3 },
      { path: '*/programmes', cut: 'after', times: 1 },
    ],
  ],
])('the clinic hears of a course in order, each record once: %s', async (_, faults) => {
  analytics.events.length = 0;
  clinic().faults.push(...faults);
  const programme = begin();
  complete(programme, 'welcome');
  skip(programme, 'sleep');
  skip(programme, 'sleep');
  complete(programme, 'food');
  complete(programme, 'review');
  expect(programmes()).toMatchObject({ started: [], finishedAndAbandoned: [{ id: programme.id }] });
  await phone().pass(10);
  complete(programme, 'sleep');
  clinic().faults.length = 0;
  await phone().pass(80);

  expect(received()).toEqual([
    `{"id":"${programme.id}","planId":"${PLAN}","whenStarted"}`,
    `{"taskId":"${PLAN}::welcome","whenCompleted"}`,
    `{"taskId":"${PLAN}::sleep","whenSkipped"}`,
    `{"taskId":"${PLAN}::food","whenCompleted"}`,
    `{"taskId":"${PLAN}::review","whenCompleted"}`,
    '{"whenFinished"}',
    `{"taskId":"${PLAN}::sleep","whenCompleted"}`,
  ]);
  const events = analytics.events.filter(({ name }) => name.startsWith('programmes_'));
  expect(events.map(({ name }) => name.replace('programmes_', ''))).toEqual([
    'Started',
    'TaskCompleted',
    'TaskSkipped',
    'TaskCompleted',
    'Blocked',
    'TaskCompleted',
    'Finished',
    'TaskCompleted',
  ]);
  expect(events[4]?.parameters).toMatchObject({
    task_id: `${PLAN}::review`,
    blocked_reason: 'DependencyNotResolved',
    remaining_block_time: '7',
  });
  expect(events[7]?.parameters).toMatchObject({ previously_skipped: 'true' });
  expect(events[7]?.parameters).not.toHaveProperty('previously_completed');
  expect(alert.shown).toEqual([]);
});

test('a course whose end was not written is finished after the next login', async () => {
  const programme = begin();
  const completedTasks = getAllTasks(programme.plan).map((task) => ({
    id: task.id,
    task,
    when: programme.whenStarted,
  }));
  const row = StoredProgramme.from({ ...programme, completedTasks });
  phone().database.write(() => phone().database.create(StoredProgramme, row, 'update'));
  await signInAgain();
  await phone().pass(5);
  expect(programmes()).toMatchObject({ started: [], finishedAndAbandoned: [{ id: programme.id }] });
  expect(received().at(-1)).toBe('{"whenFinished"}');
});

test('a course that is given up keeps what was done, and can be started again', async () => {
  const programme = begin();
  phone().dispatch(start.request(programme.plan));
  expect(programmes().started).toHaveLength(1);
  complete(programme, 'welcome');
  // As the screen held it before.
  phone().dispatch(abandon.request({ programme, reason: ProgrammeAbandonmentReason.OTHER }));
  expect(begin().id).not.toBe(programme.id);
  await signInAgain();
  expect(programmes()).toMatchObject({
    started: [{ completedTasks: [] }],
    finishedAndAbandoned: [
      {
        id: programme.id,
        completedTasks: [{}],
        abandonmentReason: ProgrammeAbandonmentReason.OTHER,
      },
    ],
  });
});

test('what cannot be read or built is reported, and hides nothing else', async () => {
  const programme = begin();
  const { database } = phone();
  const lost = [{ id: 'lost', taskId: 'lost', when: programme.whenStarted.toString() }];
  database.write(() => {
    const row = StoredProgramme.from({ ...programme, id: 'damaged' });
    database.create(StoredProgramme, { ...row, completedTasks: lost }, 'update');
  });
  await signInAgain();
  expect(programmes()).toMatchObject({
    started: [{ id: programme.id }, { id: 'damaged', completedTasks: [] }],
    available: [{ id: PLAN }],
  });
  expect(reporting.reports.map(({ error }) => String(error))).toEqual([
    expect.stringContaining("used more than once: 2 uses of id 'BROKEN::same'. "),
    expect.stringContaining('Task could not be found for id lost'),
  ]);

  const [plan] = database.objects(StoredProgrammePlan);
  if (plan) database.write(() => database.update(plan, { parts: 'damaged' }));
  await signInAgain();
  expect(programmes()).toMatchObject({
    started: [{ id: programme.id }, { id: 'damaged' }],
    available: [{ id: PLAN }],
  });
});
