import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Period } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { definePlan } from '.';

const container = new Container();
container.bind(COMMON_TYPES.BuildConfiguration, getBuildConfiguration());
setGlobalContainer(container);

const part = { name: '', progressLabel: '' };

const planWith = (canBeSkipped: boolean, after = 'read') =>
  definePlan('PLAN', {
    name: '',
    theme: 'red',
    strapline: '',
    summary: '',
    blurHash: '',
    articles: { packageId: 'package', prefix: 'article-1--' },
    parts: {
      first: {
        ...part,
        canBeSkipped: true,
        tasks: { read: { name: 'Read', canBeSkipped }, rest: { name: 'Rest', article: 'sleep' } },
      },
      second: { ...part, opens: { weeks: 2, after }, tasks: { review: 'Review' } },
    },
  }).createPlan();

test('what a plan leaves out follows from its parts and ids', () => {
  const { content, parts } = planWith(false);
  const article = (id: string) => ({ contentLocation: { packageId: 'package', id } });
  expect(parts.map(({ tasks }) => tasks)).toMatchObject([
    [
      { id: 'PLAN::read', canBeSkipped: false, task: article('article-1--read') },
      { id: 'PLAN::rest', canBeSkipped: true, task: article('sleep') },
    ],
    [{ id: 'PLAN::review', canBeSkipped: false }],
  ]);
  expect(parts[1]?.taskDependencies).toEqual([
    { task: parts[0]?.tasks[0], waitTime: Period.ofWeeks(2) },
  ]);
  expect(content.leadImage.source.map(({ uri, width }) => [uri.split('/').at(-1), width])).toEqual([
    ['PLAN.jpg', 428],
    ['PLAN@1.5x.jpg', 642],
    ['PLAN@2x.jpg', 856],
    ['PLAN@3x.jpg', 1284],
    ['PLAN@4x.jpg', 1712],
  ]);
});

test('a part waits only for what every patient has to do before', () => {
  expect(() => planWith(true)).toThrow('Skippable tasks cannot be used');
  expect(() => planWith(false, 'review')).toThrow('No earlier part has the task PLAN::review');
});
