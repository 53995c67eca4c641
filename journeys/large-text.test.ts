import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { cutTexts, picture, smallTargets } from './kit/look';
import { onThisPage, pagesRest, press, pressOnCard, setTextSize, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

/** What is pressed one after the other, from My health on. */
const screens: Readonly<Record<string, readonly (string | RegExp)[]>> = {
  'my-health': [],
  questionnaires: ['Questionnaires'],
  'questionnaire-history': ['Questionnaires', 'View Results'],
  'measurement-history': ['Measurements', 'View history'],
  'key-symptoms': ['Key symptoms'],
  'energy-diary': ['Diaries', 'Open diary, Activity Energy Diary'],
  'finished-diary': ['Diaries', 'View history', /^Activity Energy Diary/],
  'injection-diary': ['Injection diary'],
  'injection-plan': ['Injection diary', 'Injection plan'],
  'injection-form': ['Injection diary', 'Injection'],
  medicines: ['Medication'],
  programmes: ['Programmes'],
  programme: ['Programmes', 'Managing communication changes'],
  goals: ['Goals'],
  flares: ['Flares'],
  irrigations: ['Irrigation'],
  charts: ['Show my charts'],
};

/** Years of records, as testers make them on a phone. */
async function fillWithRecords(page: Page) {
  for (const [section, tool] of [
    ['🏃‍➡️ Activity Energy Diary', '☺️ Create good diary ☺️'],
    ['🏃‍➡️ Activity Energy Diary', '☺️ Create good diary ☺️'],
    ['☑️ Assessments', 'Go'],
    ['📏 Measures', 'Go'],
  ] as const) {
    await press(page, 'My account');
    await press(page, '👩‍💻 Development Tools 👨‍💻');
    await page.getByRole('button', { name: section }).click();
    await press(page, tool);
    await page.getByRole('alertdialog').waitFor();
    await page.reload();
  }
}

test.each([100, 200])(
  'text at %i per cent: nothing is cut, and nothing out of reach',
  async (percent) => {
    const { page, context } = await surroundings.openPhone();
    await signIn(page, surroundings.clinic, 'everything@example.org');
    await fillWithRecords(page);
    await setTextSize(context, percent);

    await page.reload();

    const faults: object[] = [];
    for (const [name, path] of Object.entries(screens)) {
      await page.getByRole('tab', { name: 'My health' }).click();
      for (const button of path) await press(page, button);
      for (const width of [390, 360, 320]) {
        await page.setViewportSize({ width, height: 640 });
        const cut = await cutTexts(page);
        const small = await smallTargets(page);
        if (cut.length + small.length > 0) faults.push({ name, width, cut, small });
        await picture(page, `large-text/${name}-${width}-${percent}`);
      }
      const close = page.getByRole('button', { name: /^close$/i });
      if (await close.isVisible()) await close.click();
    }
    expect(faults).toEqual([]);
  },
);

const hasFocus = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).and(page.locator(':focus')).waitFor();

test('a finger beside a small button presses it, and the Tab key leaves a calendar', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await page.getByRole('tab', { name: 'Library' }).click();
  await press(page, /^Living well/);
  const bookmark = await page.getByRole('button', { name: 'add bookmark, Welcome' }).boundingBox();
  if (!bookmark) throw new Error("The bookmark can't be seen");
  await pagesRest(page);
  await page.mouse.click(bookmark.x - 8, bookmark.y + 32);
  await page.getByRole('button', { name: 'remove bookmark, Welcome' }).waitFor();

  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Injection diary');
  await page.getByRole('button', { name: 'Appointment', exact: true }).press('Tab');
  const today = page.locator('[aria-current="date"]');
  await today.and(page.locator(':focus')).waitFor();
  await page.keyboard.press('ArrowUp');
  expect(await today.and(page.locator(':focus')).count()).toBe(0);
  await page.keyboard.press('Tab');
  await hasFocus(page, 'Refresh diary');
});

test('on a small phone buttons side by side are equally high, and days have room in their circles', async () => {
  const { page } = await surroundings.openPhone();
  await page.setViewportSize({ width: 320, height: 640 });
  await signIn(page, surroundings.clinic, 'everything@example.org');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const heightOf = async (target: Locator) => (await target.boundingBox())?.height;
  const widthOf = async (target: Locator) => (await target.boundingBox())?.width ?? NaN;

  await page.getByRole('tab', { name: 'Library' }).click();
  const search = await heightOf(button('search library'));
  expect(await heightOf(button('bookmarked articles'))).toBe(search);

  await page.getByRole('tab', { name: 'Today' }).click();
  await pressOnCard(page, 'View my plan', async (plan) => {
    expect(await heightOf(button('Later').and(onThisPage(page)))).toBe(await heightOf(plan));
    await plan.click();
  });
  await press(page, 'Set schedule, Your exercises');
  const wednesday = page.getByRole('checkbox', { name: 'Wednesday' });
  await wednesday.click();
  const circle = await widthOf(wednesday);
  expect(await widthOf(wednesday.getByText('WED'))).toBeLessThan(0.8 * circle);
});
