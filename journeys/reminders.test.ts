import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { goBack, press, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const surroundings = surroundingsOfThisFile();

/** As if the patient had scheduled the questionnaire before the application was opened. */
async function scheduleQuestionnaire(page: Page, minutesFromNow: number) {
  await page.evaluate((minutes) => {
    const due = new Date(Date.now() + minutes * 60_000);
    const zone = due.getTimezoneOffset() * 60_000;
    const start = new Date(due.getTime() - zone).toISOString().slice(0, 19);
    const reminder = {
      id: 'reminder',
      type: 'Assessment',
      frequency: 'P28D',
      start,
      route: 'External',
      actionURL: 'assessments/LARS-SCORE/start',
      userDismissible: true,
    };
    const schedule = { id: 'schedule', type: 'LARS-SCORE', start, notificationSchedule: 1 };
    const insert = (type: string, document: object) => [
      `INSERT INTO main."${type}" (id, doc) VALUES (1, ?)`,
      [JSON.stringify(document)],
    ];
    const journal = 'database/quenlow.db/';
    const numbers = Object.keys(localStorage)
      .filter((key) => key.startsWith(journal))
      .map((key) => Number(key.slice(journal.length)));
    localStorage.setItem(
      `${journal}${Math.max(...numbers) + 1}`,
      JSON.stringify([
        insert('RealmNotificationSchedule', reminder),
        insert('RealmAssessmentSchedule', schedule),
      ]),
    );
    location.reload();
  }, minutesFromNow);
  await page.getByRole('tab', { name: 'Today' }).waitFor();
}

test('a reminder is put off by an hour, and then leads to its questionnaire', async () => {
  const { page, context } = await surroundings.openPhone();
  await context.clock.install();
  await page.reload();
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await scheduleQuestionnaire(page, 5);

  const banner = page.getByRole('alert').filter({ hasText: 'LARS Score' });
  await page.clock.runFor(4 * 60_000);
  expect(await banner.count()).toBe(0);
  await page.clock.runFor(60_000);
  await picture(page, 'reminder');
  await banner.getByRole('button', { name: 'Snooze for 1 hour' }).click();
  await banner.waitFor({ state: 'detached' });

  await page.clock.runFor(59 * 60_000);
  expect(await banner.count()).toBe(0);
  await page.clock.runFor(2 * 60_000);
  await banner.getByText('You are due to complete a LARS Score questionnaire').click();
  await page.getByRole('radiogroup').first().waitFor();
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
