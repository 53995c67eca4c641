import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { goBack, pagesRest, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const USERNAME = 'everything@example.org';

const surroundings = surroundingsOfThisFile();

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().click();

const photo = {
  name: 'knee.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

test('a patient reads a letter, begins an answer, and sends it later with a photo', async () => {
  const { clinic, openPhone } = surroundings;
  const { patient } = clinic.account(USERNAME);
  Object.assign(patient.messages[2] ?? {}, { attachments: [{ type: 'SURVEY' }] });
  const { page, context } = await openPhone();
  await signIn(page, clinic, USERNAME);
  await press(page, '2 unread messages');
  await picture(page, 'messages');

  await press(page, /Your letter/);
  await page.getByText('download', { exact: true }).click();
  await pagesRest(page);
  const opened = context.waitForEvent('page');
  await page.getByText('open', { exact: true }).click();
  const letter = await opened;
  expect(letter.url()).toMatch(/^blob:/);
  await letter.close();
  await picture(page, 'message');

  // As in Safari, so long after the press.
  await page.evaluate(() => Object.assign(window, { open: () => null }));
  await pagesRest(page);
  const saved = page.waitForEvent('download');
  await page.getByText('open', { exact: true }).click();
  expect((await saved).suggestedFilename()).toMatch(/\.pdf$/);

  await press(page, 'Reply to clinic');
  const title = page.getByRole('heading', { name: 'Send a message to your clinic' });
  await page.getByRole('heading', { name: 'Welcome to messaging' }).waitFor();
  expect(await title.count()).toBe(0);
  await picture(page, 'message-notice');
  await press(page, 'I understand');
  await title.waitFor();
  await page.getByLabel('Message body').fill('My knee is swollen.');
  await press(page, 'Close');
  await press(page, 'Save for later');
  await page.reload();
  await press(page, '1 unread messages');
  await press(page, /Your exercises.*Please update the app/);
  await press(page, 'Reply to clinic');
  await press(page, 'Cancel');
  await goBack(page);
  await press(page, 'New message to clinic');
  expect(await page.getByLabel('Message body').inputValue()).toBe('My knee is swollen.');

  await press(page, 'Attachments');
  await press(page, 'Add');
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('menuitem', { name: 'Choose from Photos...' }).click();
  await (await chooser).setFiles(photo);
  await page.getByRole('img', { name: 'knee.png' }).waitFor();
  await picture(page, 'message-draft');
  await press(page, 'Send message');
  await press(page, 'Yes, send');
  await page.getByText('1 file attached').first().waitFor();

  await expect
    .poll(() => patient.messages.at(-1))
    .toMatchObject({
      subject: 'Re: Your letter and your next appointments',
      body: 'My knee is swollen.',
    });
  expect(patient.files.at(-1)).toMatchObject({ name: 'knee.png', content: photo.buffer });
});
