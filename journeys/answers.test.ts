import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { outsideWindow } from './kit/look';
import { centreOf, means } from './kit/means';
import { next, onThisPage, pagesRest, press } from './kit/patient';
import { serveDevelopmentBuild, surroundingsOfThisFile } from './kit/phone';
import { touch } from './kit/touch';

const surroundings = surroundingsOfThisFile(serveDevelopmentBuild);

/** The gallery in the hands of a patient who works it by these means. */
async function openGallery(name: keyof typeof means) {
  const { press: pressBy, slide } = means[name];
  const { page, complaints } = await surroundings.openPhone('/gallery');
  const control = (role: Parameters<Page['getByRole']>[0], label: string) =>
    page.getByRole(role, { name: label }).and(onThisPage(page));
  return {
    page,
    complaints,
    control,
    press: (...which: Parameters<typeof control>) => pressBy(control(...which)),
    slide: (label: string) => slide(control('slider', label)),
    type: async (label: string, text: string) => {
      await pressBy(control('textbox', label));
      await page.keyboard.type(text);
    },
    pick: async (label: string, text: string) => {
      await pressBy(control('button', label));
      const dialog = page.getByRole('alertdialog');
      await dialog.locator('input').fill(text);
      await pressBy(dialog.getByRole('button', { name: 'Confirm' }));
    },
    turn: async () => {
      await next(page);
      await pagesRest(page);
    },
    answers: () => page.getByTestId('answers').innerText(),
  };
}

const everyMeans = ['touch', 'mouse', 'keyboard'] as const;

const pageByPage = `One choice: Less than once per week
Many choices: Pain,Worries
Scale: 10
Stiffness: 120
Number: 2.05
Quantity: 70 POUND
Duration: PT50M
Date: 2024-03-05
Date and time: 2024-03-05T07:30
Measurement: 2024-03-05 12.5
Text: No`;

test.each(everyMeans)('every kind of answer, page by page, by %s', async (name) => {
  const patient = await openGallery(name);
  const { page, control, press, type, pick, slide, turn } = patient;
  await press('button', 'One question on each page');
  await press('radio', 'Less than once per week');
  await turn();
  await press('checkbox', 'Worries');
  await press('checkbox', 'Pain');
  await turn();
  await slide('How tired are you in the morning?');
  // As after a turn of the phone.
  await page.setViewportSize({ width: 320, height: 700 });
  await pagesRest(page);
  expect(await control('slider', 'How tired').getAttribute('aria-valuetext')).toBe('10');
  await turn();
  await slide('How long are you stiff?');
  await turn();
  await turn();
  await type('How long is your bed?', '2.05');
  await turn();
  await type('What do you weigh?', '70');
  await control('combobox', 'Select units').selectOption('lb');
  await turn();
  await type('How long do you sleep in the afternoon?', '5');
  await page.getByText('Please enter a minimum of 10 minutes').waitFor();
  await page.keyboard.type('0');
  await turn();
  await pick('When did you last sleep through?', '2024-03-05');
  await turn();
  await pick('When did you get up?', '2024-03-05T07:30');
  await turn();
  await press('checkbox', 'I know my C-reactive protein level');
  // The form takes the focus once it is there, and gives it back once it has gone.
  const form = page.getByRole('dialog').filter({ hasText: 'When measured' });
  await form.locator(':focus').waitFor();
  await pick('When measured', '2024-03-05');
  await type('Amount', '12.5');
  await press('button', 'Confirm');
  await form.waitFor({ state: 'detached' });
  await turn();
  await type('Anything else?', 'No');
  await turn();
  await press('button', 'Complete');
  expect(await patient.answers()).toBe(pageByPage);
  expect(patient.complaints).toEqual([]);
});

const onOneForm = `When: 2024-03-05T07:30
Time: 19:30
List: Never
Drop-down: 20 mg
Volume: 2.5
Tiles: Abdomen
Pills: Fr
Scale: 10
Check box: true
Switch: true
Line: A 12
List with other: Neither
Select with other: Cy`;

test.each(everyMeans)('every kind of answer on one form, by %s', async (name) => {
  const patient = await openGallery(name);
  const { page, control, press, type, pick, slide } = patient;
  await press('button', 'All questions on one form');
  await pick('When', '2024-03-05T07:30');
  await pick('Time of the next one', '19:30');
  await press('radio', 'Never');
  await control('combobox', 'Vial').selectOption('20 mg');
  await type('Volume', '2.5');
  await press('radio', 'Abdomen');
  await press('checkbox', 'Fr');
  await slide('Pain');
  await press('checkbox', 'I had symptoms');
  await press('switch', 'Remind me');
  await type('Batch', 'A 12');
  await press('radio', 'Other');
  await page.keyboard.type('Neither');
  await control('combobox', 'Who gave the injection?').selectOption('Someone else...');
  await press('button', 'Add entry');
  await page
    .getByRole('alertdialog', { name: 'Incomplete' })
    .getByText('Question 13 was')
    .waitFor();
  await press('button', 'OK');
  await type('Who gave the injection?', 'Cy');
  await press('button', 'Add entry');
  expect(await patient.answers()).toBe(onOneForm);
  expect(patient.complaints).toEqual([]);
});

test('a finger that scrolls answers no scale, one that slides does, and a mouse may be let go anywhere', async () => {
  const { page, control, press, turn } = await openGallery('touch');
  const goFromScale = async (name: string, right: number, down: number, isMouse = false) => {
    const scale = control('slider', name);
    const [x, y] = await centreOf(scale);
    if (isMouse) {
      await page.mouse.move(x, y);
      await page.mouse.down();
      await page.mouse.move(x + right, y + down);
      await page.mouse.up();
    } else await touch(page, [x, y], [x + right, y + down]);
    return scale.getAttribute('aria-valuetext');
  };

  await press('button', 'All questions on one form');
  expect(await goFromScale('Pain', 10, -100)).toBe('Please select');
  expect(await goFromScale('Pain', 60, -40)).toBe('7.0');
  expect(await goFromScale('Pain', 10, 100)).toBe('7.0');
  expect(await goFromScale('Pain', 0, 0)).toBe('5.0');
  expect(await goFromScale('Pain', -60, 100, true)).toBe('3.0');

  await page.reload();
  await press('button', 'One question on each page');
  await turn();
  await turn();
  expect(await goFromScale('How tired', -60, 10)).toBe('Please select');
  expect(await goFromScale('How tired', 40, -60)).toBe('10');
});

test('a form has room for large text', async () => {
  const { page } = await surroundings.openPhone('/gallery');
  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  await press(page, 'All questions on one form');
  await page.getByText('Which days?').waitFor();
  expect(await outsideWindow(page.getByRole('dialog'))).toEqual([]);
});
