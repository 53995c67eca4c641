import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { scheduleMedicine } from './kit/medicine';
import {
  onThisPage,
  pagesRest,
  press,
  pressOnCard,
  setTimeOfDay,
  signIn,
  tapTwice,
} from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

const administrations = () =>
  Object.entries(surroundings.clinic.account('arthritis@example.org').patient.records)
    .filter(([location]) => location.includes('/medication/'))
    .map(([, record]) => record);

test('a medicine is found and scheduled, and each dose is recorded once', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await setTimeOfDay(page, surroundings.clinic, 12);
  await signIn(page, surroundings.clinic, 'arthritis@example.org');
  await scheduleMedicine(page, '11:00', '11:30');
  await page.getByText('Daily, 0.5 taken at 11:00 am and 11:30 am').waitFor();

  await page.getByRole('tab', { name: 'Today' }).click();
  // At the second tap the card of the next dose lies under the finger.
  await pressOnCard(page, 'Taken', tapTwice);
  await page.getByRole('tab', { name: 'My health' }).click();
  const question = "Did you take 0.5 'Tumblewick 5mg tablets' at 11:30 am?";
  await page.getByText(question).and(onThisPage(page)).waitFor();
  await press(page, 'Taken', tapTwice);
  const dose = { doseQuantity: 0.5 };
  await expect.poll(administrations).toMatchObject([dose, dose]);
  // What was spoken takes no room: the page would slide up.
  expect(await page.evaluate(() => document.documentElement.scrollHeight - innerHeight)).toBe(0);

  await page.reload();
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Medication');
  await page.getByText('11:30 am - Taken').waitFor();
  expect(await page.getByRole('button', { name: 'Taken' }).count()).toBe(0);
  expect(complaints).toEqual([]);
});

test('whoever leaves the list open in the evening is asked for the next dose in the morning', async () => {
  const { page, context } = await surroundings.openPhone();
  await setTimeOfDay(page, surroundings.clinic, 21);
  await signIn(page, surroundings.clinic, 'everything@example.org');
  await scheduleMedicine(page, '08:00', '20:00');
  await press(page, 'Taken');
  await press(page, 'Taken');
  const sumUp = page.getByText('All done for today').and(onThisPage(page));
  await sumUp.waitFor();

  await context.setOffline(true);
  // No timer runs while a computer sleeps.
  const sleepUntil = async (hour: number) => {
    await page.clock.setSystemTime(new Date(new Date().setHours(hour, 30, 0, 0)));
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  };
  await sleepUntil(24 + 6);
  const dose = page.getByText('Due at 8:00 am').and(onThisPage(page));
  await dose.waitFor();
  const taken = page.getByRole('button', { name: 'Taken' }).and(onThisPage(page));
  expect(await taken.count()).toBe(0);
  await page.clock.runFor(31 * 60_000);
  await taken.waitFor();
  await picture(page, 'medicines-morning');

  await sleepUntil(48 + 6);
  await page.getByRole('alert').getByText('at 20:00?').waitFor();
});

/** Where the first dose in view stands, from one drawing to the next. */
const watchFirstDose = (page: Page) =>
  page.evaluateHandle(() => {
    const places = new Set<number>();
    const look = () => {
      const [place] = Array.from(document.querySelectorAll('[aria-label^="Taken, "]'))
        .filter((button) => button.checkVisibility({ opacityProperty: true }))
        .map((button) => button.getBoundingClientRect().top)
        .filter((top) => top > 0 && top < innerHeight);
      if (place !== undefined) places.add(place);
      requestAnimationFrame(look);
    };
    look();
    return places;
  });

test.each([
  ['two doses', ['08:15', '20:00']],
  ['one dose', ['08:15']],
])(
  'a reminder opens the list at its own dose, below those of five weeks: %s a day',
  async (_, times) => {
    const { page } = await surroundings.openPhone();
    await setTimeOfDay(page, surroundings.clinic, 12);
    await signIn(page, surroundings.clinic, 'arthritis@example.org');
    await scheduleMedicine(page, ...times);
    await page.getByText('Daily, 0.5 taken at').waitFor();
    // A new login would draw everything anew.
    surroundings.clinic.account('arthritis@example.org').token.lifetimeInSeconds = 24 * 60 * 60;
    await setTimeOfDay(page, surroundings.clinic, 35 * 24 + 7);
    await page.getByText('You are due to take').first().waitFor({ state: 'attached' });
    const onCard = page.getByRole('button', { name: 'Taken' });
    expect(await onCard.count()).toBe(0);
    await page.clock.runFor(76 * 60_000);
    await onCard.waitFor({ state: 'attached' });
    const places = await watchFirstDose(page);
    await page.getByRole('alert').getByText('at 08:15?').click();

    const taken = page.getByRole('button', { name: /^Taken, 0.5 scheduled/ });
    const inView = () =>
      taken.evaluateAll((buttons) =>
        buttons.flatMap((button) => {
          const { top } = button.getBoundingClientRect();
          return top > 0 && top < innerHeight ? button.ariaLabel : [];
        }),
      );
    await expect.poll(inView).toEqual([expect.stringContaining('at 8:15 am')]);
    // A press on a slow phone comes late: nothing may have moved since it was seen.
    await expect.poll(() => places.evaluate(({ size }) => size)).toBe(1);
    await picture(page, 'medicine-reminded');
    await pagesRest(page);
    await taken.last().click();
    const recorded = /^0.5 taken at 8:15\sam/;
    await page.locator(':focus').getByText(recorded).waitFor();
    await page.locator('[aria-live]').getByText(recorded).waitFor({ state: 'attached' });
    expect(await inView()).toEqual([]);
    const today = surroundings.clinic.clock.now().toISOString().slice(0, 10);
    await expect
      .poll(administrations)
      .toMatchObject([{ whenAdministered: expect.stringContaining(today) }]);
  },
);

test('while the list moves up a press counts nowhere, and half a second later it does', async () => {
  const { page } = await surroundings.openPhone();
  await setTimeOfDay(page, surroundings.clinic, 12);
  await signIn(page, surroundings.clinic, 'arthritis@example.org');
  await scheduleMedicine(page, '07:00', '08:00', '09:00', '10:00', '11:00');
  await press(page, 'Taken');
  await expect.poll(administrations).toHaveLength(1);
  const [, id] = /"scheduleId":"(.*?)"/.exec(JSON.stringify(administrations())) ?? [];
  await page.goto(`${page.url()}#/medication/schedule/${id}/pending-administrations`);

  const taken = page.getByRole('button', { name: /^Taken, / });
  const missed = page.getByRole('button', { name: /^Missed, / });
  await taken.first().click();
  // From the second answer on the list moves by a whole row.
  await expect.poll(() => taken.count()).toBe(3);
  await pagesRest(page);
  const [first, second] = [await missed.nth(0).boundingBox(), await missed.nth(1).boundingBox()];
  const pressIn = (place: typeof first) =>
    page.mouse.click((place?.x ?? 0) + 50, (place?.y ?? 0) + 20);

  await taken.first().click();
  await page.waitForTimeout(300);
  await pressIn(second);
  await page.waitForTimeout(500);
  expect(await taken.count()).toBe(2);
  await taken.first().click();
  await expect.poll(() => taken.count()).toBe(1);
  await page.waitForTimeout(500);
  await pressIn(first);
  await expect.poll(() => taken.count()).toBe(0);
});
