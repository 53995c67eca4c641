import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { letTimePass, pagesRest, press, setTimeOfDay, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';
import { touch, touchWithTwo } from './kit/touch';

// A list that glides can come to rest elsewhere.
const surroundings = surroundingsOfThisFile(undefined, 'smooth');
const USERNAME = 'diaries@example.org';

async function openDiaries(page: Page) {
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Diaries');
}

async function startDiary(page: Page, name: string) {
  await signIn(page, surroundings.clinic, USERNAME);
  await setTimeOfDay(page, surroundings.clinic, 14);
  await openDiaries(page);
  await press(page, `Start diary, ${name}`);
  await press(page, 'Continue');
}

test('a patient fills hours and quarters with energy, sees them by week, and the clinic gets all', async () => {
  const { page } = await surroundings.openPhone();
  await startDiary(page, 'Activity Energy Diary');
  const cell = (name: string) => page.getByRole('checkbox', { name, exact: true });
  const low = cell('9 am, Low energy use');
  for (const isFilled of [true, false, true]) {
    await low.press(' ');
    expect(await low.isChecked()).toBe(isFilled);
    // At once it would count as the second tap of a trembling hand.
    await page.clock.runFor(500);
  }

  await press(page, '9 am, Select');
  await page.getByRole('textbox').fill(' Walk ');
  await press(page, 'Add');
  await press(page, '9 am, Walk');
  await press(page, 'Close');

  const placeOf = async (hour: number) =>
    (await page.getByTestId(`activity-energy-row-${hour}`).boundingBox())?.y ?? 0;
  const staysFor = async (hour: number, button: string) => {
    const before = await placeOf(hour);
    await press(page, button);
    await expect.poll(() => placeOf(hour)).toBe(before);
  };
  const noon = await placeOf(12);
  await pagesRest(page);
  await page.mouse.move(200, 400);
  // Whole in view: a click would bring the rest of it there.
  await page.mouse.wheel(0, 150);
  await expect.poll(() => placeOf(12)).toBe(noon - 150);
  await staysFor(12, '12 pm, show 15 min intervals');
  await staysFor(12, '12 pm, show whole hours');
  await staysFor(9, '9 am, show 15 min intervals');
  await cell('9:15 am, High energy use').click();
  await picture(page, 'energy-quarters');
  await page.reload();
  await openDiaries(page);
  await press(page, 'Open diary, Activity Energy Diary');
  expect(await page.getByRole('switch').isChecked()).toBe(true);
  await page.getByRole('switch').click();
  await press(page, '9 am, Low energy use, High energy use, show 15 min intervals');
  expect(await cell('9:15 am, High energy use').isChecked()).toBe(true);

  await page.getByRole('tab', { name: 'weekly' }).click();
  const day = page.getByRole('button', { name: /^Open / }).first();
  const { x, y, width } = (await day.boundingBox()) ?? { x: 0, y: 0, width: 0 };
  const quarter = (390 - 15 - x - width) / 96;
  await touch(page, [x + width + 36.5 * quarter, y + 20]);
  await page.getByText(/^Walk - Low energy use\n9:00\sam/).waitFor();
  await picture(page, 'energy-weeks');
  await day.click();
  await cell('9:15 am, High energy use').waitFor();

  await press(page, 'Finish diary and share with clinic');
  await press(page, 'Finish and share');
  await page.getByText('All done').waitFor();
  expect(await cell('9:15 am, High energy use').isDisabled()).toBe(true);
  await letTimePass(page, surroundings.clinic);
  const { records } = surroundings.clinic.account(USERNAME).patient;
  await expect
    .poll(() => JSON.stringify(records))
    .toMatch(/T09:15","responses":\[{"questionId":"Energy","response":"High"}/);
});

test('a finger draws the levels of a day, while the page stands still', async () => {
  const { page } = await surroundings.openPhone();
  await startDiary(page, 'Fatigue diary');
  const hour = page.getByRole('radiogroup').first();
  const { x, y, width } = (await hour.boundingBox()) ?? { x: 0, y: 0, width: 0 };
  const at = (place: number, row: number) =>
    [x + (place + 0.5) * width, y + row * 40 + 20] as const;
  const chosen = () =>
    page
      .getByRole('radio', { checked: true })
      .evaluateAll((cells) => cells.map((one) => one.getAttribute('aria-label')));

  await touch(page, at(0, 0));
  await touch(page, at(2, 2), at(7, 3));
  await touchWithTwo(page, at(9, 1), at(11, 1), at(10, 2));
  const drawn = [
    '12 pm, Busy',
    '2 pm, Rest',
    '3 pm, Rest',
    '4 pm, Rest',
    '5 pm, Sleep',
    '6 pm, Sleep',
    '7 pm, Sleep',
    '9 pm, Moderately Active',
  ];
  await expect.poll(chosen).toEqual(drawn);
  expect((await hour.boundingBox())?.y).toBe(y);
  await page.clock.runFor(1000);
  await page.getByText('Diary entries saved').waitFor();
  await picture(page, 'fatigue-matrix');

  await page.reload();
  await openDiaries(page);
  await press(page, 'Open diary, Fatigue diary');
  await expect.poll(chosen).toEqual(drawn);
});
