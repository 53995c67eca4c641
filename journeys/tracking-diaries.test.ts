import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import {
  goBack,
  letTimePass,
  pagesRest,
  press,
  pressOnCard,
  setTimeOfDay,
  signIn,
} from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const PATIENT = 'injections@example.org';
const CARER = 'injections-carer@example.org';

async function openPhone(username: string) {
  const { clinic } = surroundings;
  const { page } = await surroundings.openPhone();
  await signIn(page, clinic, username);
  await setTimeOfDay(page, clinic, 10);
  return page;
}

const confirm = (page: Page, answer: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: answer }).click();

/** What the agenda shows of entries, each by its label. */
const entries = (page: Page) =>
  page.getByRole('button', { name: /^Amend, / }).and(page.locator(':visible'));

async function recordInjection(page: Page, site: string) {
  await press(page, 'Injection');
  await page.getByLabel('Volume').fill('0.5');
  await page.getByRole('combobox').first().selectOption({ label: 'Blue - 20mg/0.5mL' });
  await page.getByRole('radio', { name: site }).click();
  await press(page, 'Add entry');
  await page.getByText(`Injection - ${site.toLowerCase()}`).last().waitFor();
}

test('a carer starts the diary, and the patient keeps it too', async () => {
  const patient = await openPhone(PATIENT);
  await pressOnCard(patient, 'More info');
  await patient.getByText('Your diary has not yet been started by Noa Marlow').waitFor();

  const carer = await openPhone(CARER);
  await pressOnCard(carer, 'Start diary');
  await press(carer, 'Find out more');
  await carer.getByText('Tap the ‘Start diary’ button').last().waitFor({ state: 'attached' });
  await press(carer, 'Close');
  await press(carer, 'Start diary');
  await press(carer, 'Create plan and start diary');
  await confirm(carer, 'OK');
  await carer.getByRole('checkbox', { name: 'Mon' }).click();
  await press(carer, 'Create plan and start diary');
  await confirm(carer, 'Cancel');
  await carer.getByRole('checkbox', { name: 'Thu' }).click();
  await press(carer, 'Create plan and start diary');
  await carer.getByText('reminders to update your injection plan on Monday and Thursday').waitFor();
  const { faults } = surroundings.clinic;
  faults.push({ path: '*/tracking-diaries', cut: 'before' });
  await confirm(carer, 'Confirm');
  await carer.getByText("We can't start your diary at the moment").waitFor();
  faults.length = 0;
  await press(carer, 'Create plan and start diary');
  await carer.getByText('reminders to update your injection plan on Monday and Thursday').waitFor();
  await confirm(carer, 'Confirm');
  await recordInjection(carer, 'Left arm');
  const { patient: record } = surroundings.clinic.account(CARER);
  while (!record.trackingDiaries[0]?.entries[0]) await letTimePass(carer, surroundings.clinic);

  await press(patient, 'Refresh');
  await press(patient, 'Injection plan');
  await patient.getByText('Only Noa Marlow can update this plan').waitFor();
  await press(patient, 'Close');
  await press(patient, 'Note');
  await patient.getByRole('textbox').fill('A little sore');
  await press(patient, 'Add entry');
  await expect.poll(() => entries(patient).count()).toBe(2);

  // What the patient is amending is removed by the carer meanwhile.
  await press(patient, 'Amend, Injection');
  await patient.getByRole('radio', { name: 'Right arm' }).click();
  await press(carer, 'Amend, Injection');
  await press(carer, 'Delete entry');
  await confirm(carer, 'Yes, delete');
  await expect.poll(() => entries(carer).count()).toBe(0);
  await goBack(carer);
  await press(carer, 'Refresh diary');
  await carer.getByRole('button', { name: /, Note entry/ }).click();
  await carer.getByText('A little sore').waitFor();
  expect(await patient.getByRole('radio', { name: 'Right arm' }).isChecked()).toBe(true);
});

const DAY = 24 * 60 * 60 * 1000;

/** Notes of five years, the first of each month, and two whose years were mistyped. */
function fillDiary() {
  const diary = surroundings.clinic.account('everything@example.org').patient.trackingDiaries[0];
  const [sample] = diary?.entries ?? [];
  if (!diary || !sample?.latestRevision) throw new Error('The sample diary is missing');
  const { createdBy, latestRevision: revision } = sample;
  const today = new Date().setHours(12, 0, 0, 0);
  const days = Array.from({ length: 5 * 365 }, (_, place) => new Date(today - (place + 1) * DAY));
  const times = ['0205-03-05T10:00:00', '2205-03-05T10:00:00'].concat(
    days.map((day) => `${day.toISOString().slice(0, 10)}T10:00:00`),
  );
  times.forEach((when, place) => {
    diary.entries.push({
      id: `note-${place}`,
      type: 'NOTES',
      createdBy,
      whenCreated: sample.whenCreated,
      updateNumber: diary.latestUpdateNumber,
      latestRevision: {
        ...revision,
        id: `revision-${place}`,
        when,
        responses: { NOTES: `Note of ${when.slice(0, 10)}` },
      },
    });
  });
}

test('a diary of five years, by quick link, agenda and calendar', async () => {
  fillDiary();
  const page = await openPhone('everything@example.org');
  await recordInjection(page, 'Right thigh');
  const dayAgo = (days: number) => new Date(Date.now() - days * DAY).toISOString().slice(0, 10);

  await press(page, 'Amend, Injection');
  await page.getByText('Last three injection sites').waitFor();
  await page.getByText(/^Today at/).click();
  await page.getByRole('textbox', { name: 'Pick a date and time' }).fill(`${dayAgo(40)}T11:00`);
  await confirm(page, 'Confirm');
  await press(page, 'Amend entry');
  const note = (day: string) => page.getByText(`Note of ${day}`).and(page.locator(':visible'));
  await note(dayAgo(40)).waitFor();
  await press(page, 'Amend, Injection');
  await press(page, 'Delete entry');
  await confirm(page, 'Yes, delete');
  await expect.poll(() => page.getByText('Injection - right thigh').count()).toBe(0);
  await note(dayAgo(40)).waitFor();

  // Nothing jumps while earlier months come above.
  const top = async () => (await note(dayAgo(40)).boundingBox())?.y ?? 0;
  await page.getByText(`Note of ${dayAgo(41)}`).waitFor({ state: 'attached' });
  const before = await top();
  await pagesRest(page);
  await page.mouse.move(200, 400);
  for (let moved = 100; moved <= 300; moved += 100) {
    await page.mouse.wheel(0, -100);
    await expect.poll(top).toBeCloseTo(before + moved, 0);
  }
  const calendarButton = /^[A-Z]\w+ \d{4}, show calendar$/;
  expect(await page.locator('#root').ariaSnapshot()).toMatch(/day, \d+ [A-Z]/);
  await press(page, calendarButton);
  await press(page, 'Hide calendar');
  await expect.poll(top).toBeCloseTo(before + 300, 0);
  const month = () => page.getByRole('button', { name: calendarButton }).innerText();
  const monthBefore = await month();
  await page.mouse.move(200, 400);
  for (let turns = 0; turns < 5; turns++) await page.mouse.wheel(0, -3000);
  await expect.poll(month).not.toBe(monthBefore);
  await press(page, 'Close');

  // One mistyped year is as near as any other month.
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Injection diary');
  const findDay = async (name: RegExp, direction: 1 | -1) => {
    const day = page.getByRole('button', { name });
    await page.mouse.move(200, 400);
    while (!(await day.isVisible())) {
      await page.mouse.wheel(0, direction * 1_000_000);
      await page.waitForTimeout(100);
    }
    await day.click();
  };
  await findDay(/5 March 0205, Note entry/, -1);
  await note('0205-03-05').waitFor();
  await press(page, calendarButton);
  await findDay(/5 March 2205, Note entry/, 1);
  await note('2205-03-05').waitFor();
});

test('on a small phone the calendar shows today, also after an older entry', async () => {
  const { clinic } = surroundings;
  const { page } = await surroundings.openPhone();
  await page.setViewportSize({ width: 360, height: 640 });
  await signIn(page, clinic, 'everything@example.org');
  const time = new Date(new Date().getFullYear(), 11, 28, 10);
  clinic.clock.set(time);
  await page.clock.install({ time });
  await page.reload();
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Injection diary');
  const today = page.getByRole('button', { name: /28 December/ }).and(page.locator(':visible'));
  const bottom = async () => {
    const { y = 0, height = 0 } = (await today.boundingBox()) ?? {};
    return y + height;
  };
  const footer = await page.getByRole('button', { name: 'Refresh diary' }).boundingBox();
  await expect.poll(bottom).toBeLessThanOrEqual(footer?.y ?? 0);
  const before = await bottom();

  await press(page, 'Note');
  await page.getByRole('textbox').fill('Found in an old notebook');
  await page.getByText(/^Today at/).click();
  await page.getByRole('textbox', { name: 'Pick a date and time' }).fill('2021-03-05T11:00');
  await confirm(page, 'Confirm');
  await press(page, 'Add entry');
  await page.getByText('Found in an old notebook').last().waitFor();
  await goBack(page);
  await expect.poll(bottom).toBe(before);
});
