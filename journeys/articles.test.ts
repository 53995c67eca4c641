import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { picture } from './kit/look';
import { goBack, press, signIn } from './kit/patient';
import { surroundingsOfThisFile } from './kit/phone';

const USERNAME = 'everything@example.org';

const surroundings = surroundingsOfThisFile();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
const link = (page: Page, name: string) => page.getByRole('link', { name });

/** By the reading list in a message. */
async function openArticle(title: string) {
  const phone = await surroundings.openPhone();
  await signIn(phone.page, surroundings.clinic, USERNAME);
  await press(phone.page, '2 unread messages');
  await button(phone.page, /articles to read/).click();
  await phone.page.getByRole('button').filter({ hasText: title }).last().click();
  return phone;
}

test('a patient follows links, opens and closes a section, and takes over a goal', async () => {
  const { clinic } = surroundings;
  const { page, context, complaints } = await openArticle('Links');
  const opened = context.waitForEvent('page');
  await link(page, 'Help with the app').click();
  const website = await opened;
  await website.getByRole('heading', { name: 'Help with the app' }).waitFor();
  await website.close();
  const redirected = clinic.journal.find(({ path }) => path === '/redirect');
  expect(redirected?.credentials).toBe('token');
  await link(page, 'welcome page').first().click();

  const section = button(page, 'When you have a question');
  const text = page.getByText('Write it down when it comes to you');
  await section.waitFor();
  await picture(page, 'article');
  expect(await text.isVisible()).toBe(false);
  await section.press('Enter');
  await text.waitFor();
  await section.click();
  await text.waitFor({ state: 'hidden' });

  const add = button(page, 'Add this goal now');
  await add.click();
  await press(page, 'Close');
  await add.click();
  await press(page, 'Add goal');
  await press(page, 'Confirm add goal');
  await page.getByText('Goal added').waitFor();
  await picture(page, 'article-goal-added');
  expect(complaints).toEqual([]);
});

/** Whether each film plays; none is told of before its page is there. */
async function playing(page: Page) {
  const films = page.frames().filter((frame) => frame.url().includes('/embed/'));
  const states = films.map(async (film) => [
    film.url().replace(/.*\//, ''),
    await film.evaluate(() => !document.querySelector('svg')?.animationsPaused()),
  ]);
  return Object.fromEntries(await Promise.all(states));
}

const stills = (page: Page) => page.getByRole('button', { name: 'Tap to play video' });

test('films of YouTube wait for consent, and go when it is taken back', async () => {
  const { clinic } = surroundings;
  const { page, complaints } = await openArticle('Links');
  await button(page, 'More films').click();
  await stills(page).nth(3).waitFor();
  const asked = (part: string) => clinic.journal.filter(({ path }) => path.startsWith(part)).length;
  await expect.poll(() => asked('/vi/')).toBe(3);
  expect(asked('/video/youtube')).toBe(0);

  await stills(page).nth(3).click();
  await picture(page, 'film-consent-asked');
  await press(page, 'accept and Play Video');
  await expect
    .poll(() => playing(page))
    .toEqual({ sample: false, 'sample-2': false, 'sample-3': true });
  await button(page, 'More films').click();
  await expect.poll(() => playing(page)).toMatchObject({ 'sample-3': false });

  await link(page, 'films from outside').press('Enter');
  await page.getByRole('switch', { name: 'YouTube playback' }).click();
  await goBack(page);
  await stills(page).nth(2).waitFor();
  expect(await playing(page)).toEqual({});
  const steps = ['Consent requested', 'Consent given', 'Consent revoked'];
  const reported = () => JSON.stringify(clinic.account(USERNAME).patient.records);
  const arrived = () => steps.filter((step) => reported().includes(step));
  await expect.poll(arrived).toEqual(steps);
  expect(complaints).toEqual([]);
});

test('a film of the library starts at a press, can be tried again, and stops when its page is left', async () => {
  const elsewhere = { webPlayer: 'http://other-ql.localhost:8100/' };
  surroundings.clinic.faults.push({ path: '*/bunnynetvideo/*', times: 1, body: elsewhere });
  const { page } = await openArticle('Links');
  await stills(page).nth(2).waitFor();
  await stills(page).first().click();
  await press(page, 'Failed to load video, tap to try again');
  await expect.poll(() => playing(page)).toEqual({ 'video-1': true });
  await link(page, 'welcome page').first().press('Enter');
  await expect.poll(() => playing(page)).toEqual({ 'video-1': false });
});

test('the page for films of YouTube obeys phones of both systems, and tells what goes wrong', async () => {
  const { clinic, openPhone } = surroundings;
  const { page } = await openPhone();
  const told: string[] = [];
  await page.exposeFunction('tell', (text: string) => told.push(text));
  await page.addInitScript('window.ReactNativeWebView = { postMessage: tell }');
  const address = clinic.address('content', '/video/youtube/youtube-iframe-v1.0.0.html');
  const open = (videoId: string) =>
    page.goto(`${address}?data=${encodeURIComponent(JSON.stringify({ videoId }))}`);
  const hears = async (eventType: string, data?: string) => {
    await expect.poll(() => told).toContain(JSON.stringify({ eventType, data }));
    told.length = 0;
  };

  await open('sample');
  await hears('playerReady');
  const say = (receiver: string, eventName: string) => {
    const data = JSON.stringify(JSON.stringify({ eventName }));
    return page.evaluate(
      `${receiver}.dispatchEvent(new MessageEvent('message', { data: ${data} }))`,
    );
  };
  await say('window', 'playVideo');
  await hears('playerStateChange', 'playing');
  await say('document', 'pauseVideo');
  await hears('playerStateChange', 'paused');

  await open('../files/sample/film.svg?');
  await hears('playerError', 'Not the id of a film');
  clinic.faults.push({ path: '/video/youtube/iframe_api.js', status: 503 });
  await open('sample');
  await hears('playerError', 'YouTube is out of reach');
});
