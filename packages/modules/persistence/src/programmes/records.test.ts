import { Duration, Period, ZonedDateTime } from '@ql/core/dates';
import { defineAssessment, registerAssessmentType } from '@ql/domain/assessments';
import {
  ProgrammeAbandonmentReason,
  type Programme,
  type ProgrammePlan,
  type ProgrammeTask,
} from '@ql/domain/programmes';
import { BooleanQuestion, item } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import { StoredProgramme, StoredProgrammePlan } from '.';

const typeOf = (key: string) =>
  defineAssessment({
    key,
    name: key,
    description: '',
    items: () => [item(new BooleanQuestion('Q', ''))],
  });
const [preferred, fallback] = [typeOf('PHQ-9'), typeOf('PHQ-8')];
registerAssessmentType(preferred);
registerAssessmentType(fallback);

const read: ProgrammeTask = {
  id: 'read',
  name: 'Read',
  canBeSkipped: true,
  approximateTimeToComplete: Duration.ofMinutes(5),
  task: { type: 'read-content', contentLocation: { packageId: 'p', id: 'article' } },
};
const answer: ProgrammeTask = {
  id: 'answer',
  name: 'Answer',
  canBeSkipped: false,
  task: { type: 'take-assessment', assessmentTypes: [preferred, fallback] },
};

const plan: ProgrammePlan = {
  id: 'FATIGUE',
  name: 'Fatigue',
  strapline: 'Live with it',
  content: {
    leadImage: {
      blurHash: 'L00000',
      source: [{ uri: 'https://example.org/a.jpg', width: 428, height: 214, scale: 1 }],
    },
    summary: 'Six weeks',
  },
  shouldBeCompletedAtLeastOnce: true,
  parts: [
    { id: 'first', name: 'First', progressLabel: 'Week 1', tasks: [answer] },
    {
      id: 'second',
      name: 'Second',
      progressLabel: 'Week 2',
      tasks: [read],
      taskDependencies: [{ task: answer, waitTime: Period.ofWeeks(1) }],
    },
  ],
};

const on = (date: string) => ZonedDateTime.parse(`${date}T09:30+01:00[Europe/Paris]`);

test('an abandoned programme, whose records name the very tasks of its plan', async () => {
  const programme: Programme = {
    id: 'programme',
    plan,
    whenStarted: on('2024-03-05'),
    whenFinishedOrAbandoned: on('2024-03-14'),
    completedTasks: [
      { id: 'c2', task: answer, when: on('2024-03-07') },
      { id: 'c1', task: answer, when: on('2024-03-06') },
    ],
    skippedTasks: [{ id: 's1', task: read, when: on('2024-03-08') }],
    abandonmentReason: ProgrammeAbandonmentReason.WANT_TO_RESTART,
  };
  const stored = await afterRestart(StoredProgramme, programme);
  expect(stored).toEqual(programme);
  const [first, second] = stored?.plan.parts ?? [];
  expect(second?.taskDependencies?.[0]?.task).toBe(first?.tasks[0]);
  expect(stored?.completedTasks[0]?.task).toBe(first?.tasks[0]);

  const row = StoredProgramme.from(programme);
  const restored = StoredProgramme.restore({ ...row, abandonmentReason: 'BORED' }, undefined);
  expect(restored.abandonmentReason).toBeUndefined();
  const lost = { ...row, skippedTasks: [{ id: 's1', taskId: 'swim', when: '2024-03-08T09:30Z' }] };
  expect(StoredProgramme.restore(lost, undefined).skippedTasks).toEqual([]);
});

test('a plan as earlier versions left it', () => {
  const row = StoredProgrammePlan.from(plan);
  const restore = (parts: string) =>
    StoredProgrammePlan.restore(
      { ...row, parts, content: row.content.replace('428', '"428"') },
      undefined,
    );
  const { parts, content } = restore(row.parts.replace('"canBeSkipped":false,', ''));
  expect(parts[0]?.tasks[0]?.canBeSkipped).toBe(false);
  expect(content).toEqual(plan.content);
  expect(() => restore(row.parts.replace('"taskId":"answer"', '"taskId":"swim"'))).toThrow(
    'Task (swim) cannot be found.',
  );
});
