import { startClinic } from '@ql/clinic';
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { registerAssessmentType } from '@ql/domain/assessments';
import {
  ensureProgrammePlanHasUniqueTaskIds,
  getAllTasks,
  isReadContentTask,
} from '@ql/domain/programmes';
import { programmeThemes } from '@ql/frontend/theme';
import { unzipSync } from 'fflate';
import { expect, test } from 'vitest';

import { programmePlans } from '.';
import { assessments } from '../assessments';

const container = new Container();
container.bind(COMMON_TYPES.BuildConfiguration, getBuildConfiguration());
setGlobalContainer(container);
assessments.forEach(registerAssessmentType);

const plans = programmePlans.map(({ createPlan }) => createPlan());
const tasks = plans.flatMap(getAllTasks);

test('the catalogue is whole', () => {
  plans.forEach(ensureProgrammePlanHasUniqueTaskIds);
  expect([plans, plans.flatMap(({ parts }) => parts), tasks].map(({ length }) => length)).toEqual([
    17, 111, 463,
  ]);
  for (const { theme, content } of plans) {
    expect(programmeThemes).toHaveProperty([String(theme)]);
    expect(content.leadImage.blurHash).toMatch(/^L[\w#$%*+,\-.:;=?@[\]^{|}~]{27}$/);
  }
});

test('whatever patients are asked to read is there', async () => {
  const clinic = await startClinic();
  const articlesOf = async (packageId: string) => {
    const archive = await fetch(clinic.address('content', `/packages/${packageId}/1/package.zip`));
    return Object.keys(unzipSync(new Uint8Array(await archive.arrayBuffer())))
      .filter((path) => path.endsWith('/Article.json'))
      .map((path) => `${packageId}/${path.split('/')[0]}`);
  };
  const asked = tasks.flatMap(({ task }) =>
    isReadContentTask(task) ? [`${task.contentLocation.packageId}/${task.contentLocation.id}`] : [],
  );
  const packageIds = [...new Set(asked.map((article) => article.split('/')[0] ?? ''))];
  const there = (await Promise.all(packageIds.map(articlesOf))).flat();
  await clinic.stop();
  expect(new Set(asked)).toEqual(new Set(there));
});
