import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import {
  answerQuestions,
  letTimePass,
  next,
  pagesRest,
  press,
  setTimeOfDay,
  signIn,
} from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const received = (end: string) =>
  surroundings.clinic.journal.flatMap(({ path, status, body }) =>
    path.endsWith(end) && status === 201 ? [body] : [],
  );

async function chooseMoment(page: Page, shown: RegExp, moment: Date) {
  await page.getByText(shown).click();
  const text = moment.toISOString().slice(0, 16);
  await page.getByRole('textbox', { name: 'Pick a date and time' }).fill(text);
  await press(page, 'Confirm');
}

async function turnPages(page: Page, count: number) {
  for (let turned = 0; turned < count; turned++) {
    await pagesRest(page);
    await next(page);
  }
}

test('a patient notes symptoms in a minute, and finds them again', async () => {
  const { clinic, openPhone } = surroundings;
  const { page, complaints } = await openPhone();
  await setTimeOfDay(page, clinic, 9);
  await signIn(page, clinic, 'everything@example.org');

  await press(page, 'Bowel symptoms');
  await turnPages(page, 5);
  await page.getByText('Question 3 was not answered').waitFor();
  await press(page, 'Go to question 2');
  await answerQuestions(page, 1, 2);
  await press(page, 'Close');
  await press(page, 'Cancel');
  await turnPages(page, 2);
  await press(page, 'Complete');

  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Key symptoms');
  await press(page, 'Record bladder symptoms, Bladder symptoms');
  await chooseMoment(page, /^Today at/, new Date(Date.now() - 31 * 86_400_000));
  await next(page);
  await answerQuestions(page, 1, 3);
  await turnPages(page, 1);
  await press(page, 'Complete');
  await page.getByRole('img', { name: 'leak severe, urge 4' }).waitFor();
  await picture(page, 'key-symptoms');

  await press(page, 'View history');
  await expect.poll(() => page.getByRole('heading', { name: / 20\d\d$/ }).count()).toBe(2);
  await page.getByRole('button', { name: /Bowel symptoms.*volume severe, urge strong/ }).click();
  await page.getByText('Leak details').waitFor();
  await expect
    .poll(() => received('/involuntary-events'))
    .toMatchObject([
      { responses: { VOLUME_OF_LEAK: 'SEVERE', URGE: 'STRONG' } },
      { responses: { LEAK: 'SEVERE', URGE: 'URGE_INCONTINENCE', WOKE_DUE_TO_URGE: 'NO' } },
    ]);
  expect(complaints).toEqual([]);
});

test('an irrigation form goes on as it began, whatever the clinic assigns meanwhile', async () => {
  const { clinic, openPhone } = surroundings;
  const { patient, token } = clinic.account('irrigation@example.org');
  token.lifetimeInSeconds = 600;
  const { page, complaints } = await openPhone();
  await setTimeOfDay(page, clinic, 9);
  await signIn(page, clinic, 'irrigation@example.org');
  await press(page, 'Transanal irrigation');
  await press(page, 'Record irrigation');
  await chooseMoment(page, /^Select date/, new Date(Date.now() - 86_400_000));
  await next(page);

  patient.options['MEDICATION:DMD'] = {};
  // On the list, which lies under the form.
  const news = page.getByText('Record medication');
  while ((await news.count()) === 0) await letTimePass(page, clinic);
  await answerQuestions(page, 1, 1);
  await page.getByLabel('How much water did you use?').fill('500');
  await next(page);
  await answerQuestions(page, 2, 2);
  await pagesRest(page);
  await page.getByRole('slider').fill('7');
  await turnPages(page, 3);
  await press(page, 'Complete');

  await page.getByRole('img', { name: 'completeness 7 of 10' }).waitFor();
  await page.getByRole('button', { name: /Other, 500mL, Watery/ }).waitFor();
  await picture(page, 'irrigations');
  await press(page, 'Record irrigation');
  await page.getByRole('img', { name: '1 of 8' }).waitFor();
  await expect.poll(() => received('/transanal-irrigations')).toMatchObject([{ device: 'OTHER' }]);
  await press(page, 'Close');

  delete patient.options['PELVIC-DURADU:TRANSANAL-IRRIGATION'];
  const end = page.getByText('Irrigations can no longer be recorded');
  while ((await end.count()) === 0) await letTimePass(page, clinic);
  expect(complaints).toEqual([]);
});
