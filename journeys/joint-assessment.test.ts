import { expect, test } from 'vitest';

import { finishJointAssessment } from './kit/joint-assessment';
import { means } from './kit/means';
import { onThisPage, pagesRest, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const USERNAME = 'arthritis@example.org';

const received = () =>
  Object.entries(surroundings.clinic.account(USERNAME).patient.records)
    .filter(([path]) => path.includes('/completed-assessments/'))
    .map(([, record]) => record);

test('joints are marked on a small phone with large text, away from any network', async () => {
  const { page, context } = await surroundings.openPhone();
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page, surroundings.clinic, USERNAME);
  await page.evaluate(() => void (document.documentElement.style.fontSize = '200%'));
  await page.goto(`${page.url()}#/assessments/JOINT-ASSESSMENT/start`);
  await context.setOffline(true);

  const find = (role: 'button' | 'checkbox', name: string) =>
    page.getByRole(role, { name }).and(onThisPage(page));
  const touch = async (role: 'button' | 'checkbox', name: string) => {
    await find(role, name).waitFor();
    await pagesRest(page);
    await means.touch.press(find(role, name));
  };

  await touch('checkbox', 'Right Knee');
  await touch('checkbox', 'Left Knee');
  for (const [limb, joint, sentence] of [
    ['Left hand, No swollen joints', 'Left Wrist', '1 swollen joint on your left hand'],
    ['Right hand, No swollen joints', '', 'No swollen joints on your right hand'],
    ['Left foot, No swollen joints', 'Left Foot Second Toe', '1 swollen toe on your left foot'],
    ['Right foot, No swollen joints', '', 'No swollen toes or ankle on your right foot'],
  ] as const) {
    await touch('button', limb);
    if (joint) await touch('checkbox', joint);
    await page.getByText(sentence).scrollIntoViewIfNeeded();
    await touch('button', 'Done');
  }
  await touch('checkbox', 'Right Knee');
  await page.getByText('3 swollen joints').waitFor();
  await find('button', 'Left hand, 1 swollen joint').waitFor();

  await finishJointAssessment(page);
  expect(received()).toEqual([]);

  await context.setOffline(false);
  await expect.poll(received).toMatchObject([
    {
      scores: {},
      responses: {
        SWOLLEN_JOINTS: ['LEFT_KNEE', 'LEFT_WRIST', 'LEFT_FOOT_SECOND_TOE'],
        TENDER_JOINTS: [],
      },
    },
  ]);
});
