import { ZonedDateTime } from '@ql/core/dates';
import {
  registerProgrammePlanFactory,
  type Programme,
  type ProgrammePlan,
  type ProgrammeTaskRecord,
} from '@ql/domain/programmes';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { orderedStartedProgrammesSelector, programmesActions } from '.';

const on = (day: number) => ZonedDateTime.parse(`2024-03-0${day}T08:00Z`);

const planOf = (name: string): ProgrammePlan => ({
  id: name,
  name,
  strapline: '',
  content: { leadImage: { blurHash: '', source: [] }, summary: '' },
  shouldBeCompletedAtLeastOnce: false,
  parts: [],
});

const programmeOf = (id: string, endedOn?: number): Programme => ({
  id,
  plan: planOf(id),
  whenStarted: on(1),
  whenFinishedOrAbandoned: endedOn === undefined ? undefined : on(endedOn),
  completedTasks: [],
  skippedTasks: [],
});

const read = (day: number): ProgrammeTaskRecord => ({
  id: `${day}`,
  task: {
    id: 'read',
    name: 'Read',
    canBeSkipped: false,
    task: { type: 'read-content', contentLocation: { packageId: 'p', id: 'a' } },
  },
  when: on(day),
});

test('programmes under way stand by name, those that ended latest first', () => {
  const store = createReduxStore();
  const ids = () => {
    const { started, finishedAndAbandoned } = store.getState().programmes;
    return [started, finishedAndAbandoned].map((programmes) => programmes.map(({ id }) => id));
  };
  const { load, finish, completeTask, skipTask } = programmesActions;
  const loaded = [
    programmeOf('sleep'),
    programmeOf('Pain'),
    programmeOf('old', 2),
    programmeOf('new', 3),
  ];
  store.dispatch(load.success(loaded));
  expect(ids()).toEqual([
    ['Pain', 'sleep'],
    ['new', 'old'],
  ]);
  expect(loaded[0]?.id).toBe('sleep');

  store.dispatch(finish.success(programmeOf('Pain', 4)));
  for (const day of [5, 4]) {
    store.dispatch(completeTask.success({ completedTask: read(day), programmeId: 'old' }));
  }
  expect(ids()).toEqual([['sleep'], ['Pain', 'new', 'old']]);
  const old = store.getState().programmes.finishedAndAbandoned.at(-1);
  expect(old?.completedTasks.map(({ id }) => id)).toEqual(['4', '5']);

  const skip = (programmeId: string) => () =>
    store.dispatch(skipTask.success({ skippedTask: read(5), programmeId }));
  expect(skip('old')).toThrow('Programme of id old has not been started');
  expect(skip('sleep')).toThrow('Task with id read cannot be skipped');
});

test('there is room for 99 plans', () => {
  const store = createReduxStore();
  const offer = (count: number) =>
    store.dispatch(programmesActions.changeAvailability(Array(count).fill(planOf('Pain'))));
  offer(99);
  expect(() => offer(100)).toThrow('More than 99 programmes');
});

test('courses stand in the order of the catalogue, what has left it last', () => {
  for (const programmePlanId of ['sleep', 'Pain']) {
    registerProgrammePlanFactory({ programmePlanId, createPlan: () => planOf(programmePlanId) });
  }
  const store = createReduxStore();
  const started = ['gone', 'Pain', 'sleep'].map((id) => programmeOf(id));
  store.dispatch(programmesActions.load.success(started));
  expect(orderedStartedProgrammesSelector(store.getState()).map(({ id }) => id)).toEqual([
    'sleep',
    'Pain',
    'gone',
  ]);
});
