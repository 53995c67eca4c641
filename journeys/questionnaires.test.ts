import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { outsideWindow, picture } from './kit/look';
import { answerQuestions, goBack, pagesRest, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

// What lies below an open screen stays in the page.
const press = (page: Page, name: string) => page.getByRole('button', { name }).last().click();

test('a patient schedules a questionnaire, answers it, and looks at the result again', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Questionnaires');
  await press(page, 'Set schedule');
  await page.getByText('Set a LARS Score Questionnaire schedule').waitFor();
  await picture(page, 'questionnaire-schedule');
  await press(page, 'Set schedule');
  await page.getByText('Every 4 weeks').waitFor();

  await press(page, 'Start, LARS Score');
  await answerQuestions(page, 1, 5);
  await press(page, 'Complete');
  await page.getByText('Scheduled for every four weeks').waitFor();
  await goBack(page);
  await page.getByRole('img', { name: '42, Major LARS, Latest' }).waitFor();
  await picture(page, 'questionnaires');

  await press(page, 'Results');
  await page.getByText('LARS Score').last().click();
  await page.getByText('Less than once per day').waitFor();
  await page.getByTestId('expand-button').nth(2).click();
  await page.getByText('More than 7 times per day').waitFor();
  await picture(page, 'questionnaire-answers');
  await goBack(page);

  await press(page, 'Show my charts');
  const point = page.getByRole('img', { name: 'LARS Score: 42' }).locator('path[transform]');
  await point.waitFor();
  await pagesRest(page);
  // A fingertip beside the point.
  await point.click({ position: { x: -18, y: 5 }, force: true });
  const meaning = page.getByText('42, Major LARS');
  await meaning.waitFor();
  expect(await outsideWindow(meaning.locator('..'))).toEqual([]);
  await picture(page, 'chart');
  await press(page, 'close');
  await page.getByText('Questionnaire history').waitFor();
  expect(complaints).toEqual([]);
});

test('after a questionnaire the library offers what helps with such a result', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await page.goto(`${page.url()}#/assessments/PHQ-9/start`);
  await answerQuestions(page, 1, 9);
  await page.getByText('If you have suicidal feelings').waitFor();
  await press(page, 'Next');
  await press(page, 'Complete');
  await page.getByText('You may find this article helpful:').waitFor();
  await page.getByText('Sleeping better').waitFor();
  await picture(page, 'questionnaire-article');
  expect(complaints).toEqual([]);
});
