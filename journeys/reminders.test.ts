import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { goBack, press, setTimeOfDay, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

test('a reminder is put off by an hour, and then leads to its questionnaire', async () => {
  const { page } = await surroundings.openPhone();
  await setTimeOfDay(page, surroundings.clinic, 9);
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Questionnaires');
  await page.clock.runFor(60_000);
  await press(page, 'Set schedule, LARS Score');
  // For the next quarter of an hour.
  await press(page, 'Set schedule');
  await page.getByText('Every 4 weeks').waitFor();

  const banner = page.getByRole('alert').filter({ hasText: 'LARS Score' });
  await page.clock.runFor(10 * 60_000);
  expect(await banner.count()).toBe(0);
  await page.clock.runFor(5 * 60_000);
  await picture(page, 'reminder');
  await banner.getByRole('button', { name: 'Snooze for 1 hour' }).click();
  await banner.waitFor({ state: 'detached' });

  await page.clock.runFor(59 * 60_000);
  expect(await banner.count()).toBe(0);
  await page.clock.runFor(2 * 60_000);
  await banner.getByText('You are due to complete a LARS Score questionnaire').click();
  await page.getByRole('radiogroup').first().waitFor();
});

test('reminders leave what is typed in view, and can be put away', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'diaries@example.org');
  await setTimeOfDay(page, surroundings.clinic, 9);
  await page.getByRole('tab', { name: 'My health' }).click();
  await press(page, 'Diaries');
  await press(page, 'Start diary, Diabetes diary');
  await press(page, 'Continue');
  await goBack(page);
  await press(page, 'Start diary, Bowel diary');
  await press(page, 'Continue');
  await press(page, 'Food and drink');
  const field = page.getByRole('textbox');
  await field.fill('Soup');
  await page.clock.runFor(16 * 60_000);

  const banners = page.getByRole('alert');
  await banners.nth(1).waitFor();
  await picture(page, 'reminders-while-typing');
  const parts = [field, banners.nth(0), banners.nth(1)];
  const [typed, first, second] = await Promise.all(parts.map((part) => part.boundingBox()));
  const bottomOf = (box = typed) => (box ? box.y + box.height : Infinity);
  expect(first?.y).toBeGreaterThan(bottomOf());
  expect(second?.y).toBeGreaterThan(bottomOf(first));

  // The first press counts, though it takes the cursor out of the field.
  await page.getByRole('button', { name: 'Today at' }).click();
  await press(page, 'Cancel');
  await field.focus();
  await banners.nth(0).getByRole('button', { name: 'Snooze for 1 hour' }).click();
  await banners.nth(1).waitFor({ state: 'detached' });
  await page.clock.runFor(61 * 60_000);
  await banners.nth(1).waitFor();

  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  await field.fill('Soup');
  await picture(page, 'reminders-while-typing-large-text');
  await field.click({ trial: true });

  await page.keyboard.press('Escape');
  await banners.nth(1).waitFor({ state: 'detached' });
  await press(page, 'Dismiss, Diary');
  await banners.waitFor({ state: 'detached' });
  expect(await field.inputValue()).toBe('Soup');
  expect(complaints).toEqual([]);
});

test('a patient finds out why reminders may not arrive', async () => {
  const { page, complaints } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await page.goto(`${page.url()}#/notifications/troubleshooter/view`);
  await page.getByText('Running notification troubleshooter...').waitFor();
  await picture(page, 'troubleshooter-running');
  await page.getByRole('alert').getByText('Notifications appear to be sending').waitFor();
  await page.getByText('Notifications troubleshooter complete').waitFor();
  await picture(page, 'troubleshooter');
  expect(await page.getByRole('img', { name: /^(passed|failed|warning)$/ }).count()).toBe(4);

  await page.getByRole('alert').click();
  await press(page, 'Contact technical support');
  await page.getByRole('heading', { name: 'Technical support' }).waitFor();
  await goBack(page);

  await page.addStyleTag({ content: 'html { font-size: 200% }' });
  await picture(page, 'troubleshooter-large-text');
  await press(page, 'Re-run notification troubleshooter');
  await page.getByText('Sending test notification').waitFor();
  await picture(page, 'troubleshooter-running-large-text');
  await page.getByText('Notifications troubleshooter complete').waitFor();
  expect(complaints).toEqual([]);
});
