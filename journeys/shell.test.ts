import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { surroundingsOfThisFile } from './kit/phone';
import { enterCredentials, goBack, pagesRest, press, pressOnCard, signIn } from './kit/patient';

const surroundings = surroundingsOfThisFile();

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();

/** As if the address were typed behind the page's own. */
const openLink = (page: Page, path: string) =>
  page.evaluate((hash) => void (location.hash = hash), `#/${path}`);

const title = (page: Page, name: string) => page.getByRole('heading', { name }).last();

test.each([
  ['cancerselfmanaged@example.org', 'Safety first'],
  ['selfmanaged@example.org', "You're self-managing"],
])('%s is told once: %s', async (username, notice) => {
  const { page, complaints } = await surroundings.openPhone();
  await enterCredentials(page, username, surroundings.clinic.password);
  await press(page, 'Continue');
  await title(page, notice).waitFor();
  await press(page, 'I understand');
  await page.getByRole('tab', { name: 'Today' }).waitFor();
  await page.reload();
  await page.getByRole('tab', { name: 'Today' }).waitFor();
  expect(complaints).toEqual([]);
});

test('each tab keeps its place, and the keys out of the others', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await press(page, 'My account');
  await title(page, 'My account').waitFor();
  await openTab(page, 'Library');
  await title(page, 'Library').waitFor();
  await openTab(page, 'Today');
  await title(page, 'My account').waitFor();
  for (let presses = 1; presses <= 20; presses++) {
    await page.keyboard.press('Tab');
    expect(await page.locator('[aria-hidden="true"] :focus').count()).toBe(0);
  }
});

test('help that is open while a slow login succeeds is gone afterwards', async () => {
  const { page } = await surroundings.openPhone();
  const { clinic } = surroundings;
  clinic.faults.push({ path: '/api/token', delayInMilliseconds: 1500 });
  await enterCredentials(page, 'lars@example.org', clinic.password);
  await page.getByRole('link', { name: 'Need help?' }).click();
  await page.getByText('Getting started').waitFor();
  await press(page, 'Continue');
  await page.getByRole('tab', { name: 'Today' }).waitFor();
  await page.getByText('Getting started').waitFor({ state: 'detached' });
});

test('a link that is opened before the login arrives after it, and an unknown one harms no other', async () => {
  const { page } = await surroundings.openPhone();
  await page.getByLabel('Email').waitFor();
  await openLink(page, 'messages/list');
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await title(page, 'Messages').waitFor();
  expect(new URL(page.url()).hash).toBe('');
  await openLink(page, 'no/such/place');
  await openLink(page, 'goals/list');
  await title(page, 'Goals').waitFor();
});

test('on a desk a link reaches the phone within the page, and a reload finds none', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await page.setViewportSize({ width: 1280, height: 900 });
  await page.reload();
  const phone = page.frameLocator('iframe');
  await phone.getByRole('tab', { name: 'Today' }).waitFor();
  await openLink(page, 'goals/list');
  await phone.getByRole('heading', { name: 'Goals' }).last().waitFor();
  expect(new URL(page.url()).hash).toBe('');
});

test('a link during a questionnaire opens once the patient agrees to leave', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await pressOnCard(page, 'Start');
  await title(page, 'LARS').waitFor();
  await openLink(page, 'messages/list');
  await press(page, 'Cancel');
  await pagesRest(page);
  await openLink(page, 'messages/list');
  await press(page, 'Ok');
  await title(page, 'Messages').waitFor();
  await goBack(page);
  await page.getByText('LARS Score').waitFor();
});

test('"Back" of the browser closes one screen after the other, asks within a form, and leaves from Today', async () => {
  const { page } = await surroundings.openPhone();
  await signIn(page, surroundings.clinic, 'lars@example.org');
  await openTab(page, 'My health');
  await press(page, 'Questionnaires');
  await press(page, 'Start, LARS Score');
  await page.getByRole('radio', { name: 'No, never' }).first().click();
  for (const answer of ['Cancel', 'Ok']) {
    await pagesRest(page);
    await page.goBack();
    await press(page, answer);
    await page.getByRole('alertdialog').waitFor({ state: 'detached' });
  }
  await title(page, 'Questionnaires').waitFor();
  await page.goBack();
  await title(page, 'My health').waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Today', selected: true }).waitFor();
  await page.goBack();
  await page.waitForURL('about:blank');
});
