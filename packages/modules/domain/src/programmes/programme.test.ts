import { Clock, Period, ZonedDateTime, ZoneId } from '@ql/core/dates';
import { expect, test } from 'vitest';

import {
  abandonProgramme,
  addCompletedTaskToProgramme,
  addSkippedTaskToProgramme,
  CannotSkipProgrammeTaskError,
  checkIfProgrammePartIsBlocked,
  finishProgramme,
  getNextTaskToComplete,
  getProgrammePartStatus,
  getProgrammeProgress,
  getProgrammeStatus,
  isProgrammeBlocked,
  ProgrammeAbandonmentReason,
  type Programme,
  type ProgrammePart,
  type ProgrammeTask,
} from '.';

const taskOf = (id: string, canBeSkipped: boolean): ProgrammeTask => ({
  id,
  name: id,
  canBeSkipped,
  task: { type: 'read-content', contentLocation: { packageId: 'p', id } },
});
const [read, watch, rest, review] = [
  taskOf('read', false),
  taskOf('watch', true),
  taskOf('rest', true),
  taskOf('review', true),
];

const partOf = (id: string, tasks: ProgrammeTask[], waitTime?: Period): ProgrammePart => ({
  id,
  name: id,
  progressLabel: id,
  tasks,
  taskDependencies: waitTime && [{ task: read, waitTime }],
});
const first = partOf('first', [read, watch]);
const second = partOf('second', [rest], Period.ofWeeks(2));
const third = partOf('third', [review]);

const started: Programme = {
  id: 'programme',
  plan: {
    id: 'PLAN',
    name: 'Plan',
    strapline: '',
    content: { leadImage: { blurHash: '', source: [] }, summary: '' },
    shouldBeCompletedAtLeastOnce: false,
    parts: [first, second, third],
  },
  whenStarted: ZonedDateTime.parse('2024-03-01T09:00Z'),
  completedTasks: [],
  skippedTasks: [],
};

const recordOf = (task: ProgrammeTask, when = '2024-03-01T23:50Z') => ({
  id: `${task.id} ${when}`,
  task,
  when: ZonedDateTime.parse(when),
});
const complete = (programme: Programme, task: ProgrammeTask, when?: string) =>
  addCompletedTaskToProgramme(recordOf(task, when), programme);
const skip = (programme: Programme, task: ProgrammeTask) =>
  addSkippedTaskToProgramme(recordOf(task), programme);

const clockAt = (now: string) => Clock.fixed(ZonedDateTime.parse(now).toInstant(), ZoneId.UTC);
const clock = clockAt('2024-03-20T09:00Z');

const allDone = skip(skip(complete(complete(started, read), watch), rest), review);

test('the records of a task stand in the order of time, whatever their zones', () => {
  const twice = complete(
    complete(started, read, '2024-03-05T12:00Z'),
    read,
    '2024-03-05T12:30+01:00',
  );
  expect(twice.completedTasks.map(({ when }) => when.hour())).toEqual([12, 12]);
  expect(twice.completedTasks[0]?.when.toString()).toBe('2024-03-05T12:30+01:00');
  expect(() => skip(started, read)).toThrow(CannotSkipProgrammeTaskError);
});

test('a part is started by a completed task, not by a skipped one', () => {
  expect(getProgrammePartStatus(first, skip(started, watch))).toBe('NotStarted');
  expect(getProgrammePartStatus(first, complete(started, read))).toBe('Started');
  expect(getProgrammePartStatus(first, skip(complete(started, read), watch))).toBe('Finished');
  expect(getNextTaskToComplete(complete(started, read))).toMatchObject({
    part: first,
    task: watch,
  });
  expect(getNextTaskToComplete(allDone)).toBeUndefined();
});

test('a programme with tasks to do is abandoned, one without is finished', () => {
  const reason = ProgrammeAbandonmentReason.TOO_HARD;
  expect(getProgrammeStatus(finishProgramme(allDone, clock))).toBe('Finished');
  expect(getProgrammeStatus(abandonProgramme(started, reason, clock))).toBe('Abandoned');
  expect(() => finishProgramme(started, clock)).toThrow(
    'Programme programme is not ready to finish, it is Started.',
  );
  expect(() => abandonProgramme(allDone, reason, clock)).toThrow(
    'Programme programme is not in a valid state to be abandoned, it is ReadyToFinish.',
  );
});

test.each([
  ['2024-03-01T23:55Z', 'P14D'],
  ['2024-03-14T23:55Z', 'P1D'],
  ['2024-03-15T00:00Z', undefined],
])('two weeks after the first completion a part opens: at %s %s are left', (now, left) => {
  const programme = complete(complete(started, read), read, '2024-03-05T12:00Z');
  const { isBlocked, remainingBlockTime } = checkIfProgrammePartIsBlocked(
    second,
    programme,
    clockAt(now),
  );
  expect([isBlocked, remainingBlockTime?.toString()]).toEqual([left !== undefined, left]);
  expect(checkIfProgrammePartIsBlocked(third, programme, clockAt(now)).isBlocked).toBe(isBlocked);
});

test('only the part that comes next blocks the programme', () => {
  const soon = clockAt('2024-03-02T09:00Z');
  expect(isProgrammeBlocked(complete(started, read), soon)).toBe(false);
  expect(isProgrammeBlocked(skip(complete(started, read), watch), soon)).toBe(true);
  expect(checkIfProgrammePartIsBlocked(second, started, soon)).toEqual({
    isBlocked: true,
    blockedReason: 'DependencyNotResolved',
  });
});

test('a task counts once, and its part is the current one until all of it is done', () => {
  expect(getProgrammeProgress(started)).toEqual({ percentage: 0, currentPartLabel: 'first' });
  expect(getProgrammeProgress(skip(complete(started, read), rest))).toEqual({
    percentage: 50,
    currentPartLabel: 'first',
  });
  const again = complete(skip(complete(started, read), watch), watch);
  expect(getProgrammeProgress(again)).toEqual({ percentage: 50, currentPartLabel: 'second' });
  expect(getProgrammeProgress(allDone)).toEqual({ percentage: 100 });
});
