import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  definePlan,
  isProgrammeBlocked,
  registerProgrammePlanFactory,
} from '@ql/domain/programmes';
import { StoredProgramme } from '@ql/persistence/programmes';
import { reporting } from '@ql/platform/reporting/memory';
import { programmesActions } from '@ql/state/programmes';
import { expect, test } from 'vitest';

import { press } from './testing';

const USERNAME = 'assessment@example.org';
const PLAN = 'MORVA-WXL-CORONAVIRUS-ASSESSMENT';

const articles = { packageId: 'package', prefix: 'article-' };
const part = { name: '', progressLabel: '' };

registerProgrammePlanFactory(
  definePlan(PLAN, {
    name: 'Recovery',
    theme: 'red',
    strapline: '',
    summary: '',
    blurHash: '',
    articles,
    parts: {
      start: { ...part, tasks: { welcome: 'Welcome', food: 'Food' } },
      middle: { ...part, opens: { weeks: 1, after: 'welcome' }, tasks: { sleep: 'Sleep' } },
      end: { ...part, opens: { weeks: 2, after: 'sleep' }, tasks: { review: 'Review' } },
    },
  }),
);

test('a course is done within minutes, and the clinic hears of it in order', async () => {
  const clinic = await startClinic();
  let phone: TestPhone = await openTestPhone(clinic, 'course');
  await phone.signIn(USERNAME);
  phone.dispatch(
    programmesActions.start.request(throwIfUndefined(phone.state().programmes.available[0])),
  );

  const stored = () =>
    throwIfUndefined(phone.database.objects(StoredProgramme)[0]).toDomainObject();

  /** The completions, each with its age in days. */
  async function after(label: string) {
    const told = await press(label, phone.settle);
    // As the next start does.
    phone.dispatch(programmesActions.load.request());
    const today = LocalDate.now(boundClock());
    return {
      told,
      isBlocked: isProgrammeBlocked(stored(), boundClock()),
      completed: stored().completedTasks.map(
        ({ task, when }) => `${task.name} -${today.toEpochDay() - when.toLocalDate().toEpochDay()}`,
      ),
    };
  }
  const BYPASS = '🕓 Bypass current blocked part in active programmes 🕓';
  const steps: readonly [string, boolean, readonly string[]][] = [
    ['⏩ Complete tasks until blocked in active programmes ⏩', true, ['Welcome -0', 'Food -0']],
    ['⏩ Complete most tasks in active programmes ⏩', true, ['Welcome -0', 'Food -0', 'Sleep -0']],
    // First the part before it is the one that is blocked.
    [BYPASS, true, ['Welcome -7', 'Welcome -0', 'Food -0', 'Sleep -0']],
    [BYPASS, false, ['Sleep -14', 'Welcome -7', 'Welcome -0', 'Food -0', 'Sleep -0']],
    [
      '↩ Tasks were completed the day before ↩',
      false,
      ['Sleep -15', 'Welcome -8', 'Welcome -1', 'Food -1', 'Sleep -1'],
    ],
    [
      '⏭ Complete active programmes ⏭',
      false,
      ['Sleep -15', 'Welcome -8', 'Welcome -1', 'Food -1', 'Sleep -1', 'Review -0'],
    ],
  ];
  for (const [label, isBlocked, completed] of steps) {
    expect(await after(label), label).toEqual({ told: ['Done'], isBlocked, completed });
  }
  phone.end();
  phone = await openTestPhone(clinic, 'course');
  await phone.pass(10);
  expect(phone.state().programmes).toMatchObject({
    started: [],
    finishedAndAbandoned: [{ id: stored().id }],
  });

  const received = Object.entries(clinic.account(USERNAME).patient.records).flatMap(
    ([path, record]) => (path.includes('/programmes/') ? [JSON.stringify(record)] : []),
  );
  expect(received.map((record) => /whenStarted|::\w+|whenFinished/.exec(record)?.[0])).toEqual([
    'whenStarted',
    '::welcome',
    '::food',
    '::sleep',
    '::welcome',
    '::sleep',
    '::review',
    'whenFinished',
  ]);
  expect(reporting.reports).toEqual([]);

  await press('🗑️ Delete all programmes & plans 🗑️', phone.settle);
  expect(phone.database.objects(StoredProgramme)).toEqual([]);
  phone.end();
  await clinic.stop();
});
