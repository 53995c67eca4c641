import { setTimeout } from 'node:timers/promises';

import type { Clinic } from '@ql/clinic';
import type { BrowserContext, Locator, Page } from 'playwright-core';

/** Other pages of a list can't be reached before the patient has turned to them. */
export const onThisPage = (page: Page) => page.locator(':not([inert] *)');

/** Set to the time of the latest press. */
const PRESSED = 'data-pressed';

export const notePresses = (context: BrowserContext) =>
  context.addInitScript((attribute) => {
    const note = () => document.documentElement.setAttribute(attribute, String(performance.now()));
    addEventListener('pointerdown', note, true);
  }, PRESSED);

/** Of the pages that open from now on, as patients choose it for all texts. */
export const setTextSize = (context: BrowserContext, percent: number) =>
  context.addInitScript((size) => {
    addEventListener('DOMContentLoaded', () => {
      document.documentElement.style.fontSize = `${size}%`;
    });
  }, percent);

/**
 * While a page glides into view, a touch or a click (which scrolls) leads elsewhere; and what has
 * just come under the finger takes none for a moment. Where large text moves meanwhile, browsers may
 * stop two points before the end, which the application takes for nothing as well.
 */
export const pagesRest = (page: Page) =>
  page.waitForFunction(
    (attribute) =>
      performance.now() - Number(document.documentElement.getAttribute(attribute)) > 400 &&
      !document.querySelector('[data-testid="sheet"]') &&
      Array.from(document.querySelectorAll('[style*="scroll-snap-align"]:not([inert])')).every(
        (current) => Math.abs(current.getBoundingClientRect().x) < innerWidth / 100,
      ),
    PRESSED,
  );

type Tap = (target: Locator) => Promise<void>;

const tapOnce: Tap = (target) => target.click();

/** As a trembling hand does: the second tap waits for nothing that the first brings about. */
export const tapTwice: Tap = async (target) => {
  await target.hover();
  const { mouse } = target.page();
  const tapAfter = async (ms: number) => {
    await setTimeout(ms);
    await Promise.all([mouse.down(), mouse.up()]);
  };
  await Promise.all([tapAfter(0), tapAfter(150)]);
};

export async function press(page: Page, name: string | RegExp, tap = tapOnce) {
  await pagesRest(page);
  await tap(page.getByRole('button', { name, exact: true }).and(onThisPage(page)));
}

/** Sets both clocks, which go on from there: what patients see must not follow the hour of the test. */
export async function setTimeOfDay(page: Page, clinic: Clinic, hour: number) {
  const time = new Date(new Date().setHours(hour, 0, 0, 0));
  clinic.clock.set(time);
  await page.clock.install({ time });
  await page.reload();
}

/** Where it is one o'clock now. A clock that is set would hide when a finger was down. */
export async function moveToOneOClock(page: Page) {
  const session = await page.context().newCDPSession(page);
  const hoursBehind = ((new Date().getUTCHours() - 13 + 36) % 24) - 12;
  const timezoneId = `Etc/GMT${hoursBehind < 0 ? '-' : '+'}${Math.abs(hoursBehind)}`;
  await session.send('Emulation.setTimezoneOverride', { timezoneId });
  await page.reload();
}

/** In steps that are short enough for the clinic to answer in time; the page's clock is set. */
export async function letTimePass(page: Page, clinic: Clinic) {
  await page.clock.runFor(5000);
  clinic.clock.set(new Date(await page.evaluate(() => Date.now())));
}

/** The page's clock is set. */
export async function letNightPass(page: Page, clinic: Clinic) {
  const night = 11 * 60 * 60_000;
  clinic.clock.set(new Date((await page.evaluate(() => Date.now())) + night));
  await page.clock.fastForward(night);
}

/** The application lies open out of sight. */
export async function comeBackInTheMorning(page: Page, clinic: Clinic) {
  const turn = (visibilityState: DocumentVisibilityState) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    }, visibilityState);
  await turn('hidden');
  await letNightPass(page, clinic);
  await turn('visible');
}

/** By the arrow of the header, which may be named after the screen that it leads to. */
export const goBack = (page: Page) =>
  page
    .getByLabel(/(^Go |, )back$/)
    .last()
    .click();

export async function enterCredentials(page: Page, username: string, password: string) {
  await page.getByLabel('Email').fill(username);
  await page.getByLabel('Password').fill(password);
  await press(page, 'Login');
}

/** The first login on a phone, up to Today. */
export async function signIn(page: Page, clinic: Clinic, username: string) {
  await enterCredentials(page, username, clinic.password);
  await press(page, 'Continue');
  await page.getByRole('tab', { name: 'Today' }).waitFor();
}

/** Turns the cards of Today until one has this button. */
export async function pressOnCard(page: Page, name: string, tap = tapOnce) {
  const button = page.getByRole('button', { name, exact: true });
  await button.first().waitFor({ state: 'attached' });
  const shown = button.and(onThisPage(page));
  while (!(await shown.isVisible())) await press(page, 'Next card');
  await pagesRest(page);
  await tap(shown);
}

/** Turns the page of a questionnaire, and doesn't wait for the one that comes. */
export const next = (page: Page) => page.getByRole('button', { name: 'Next', exact: true }).click();

/** Chooses the last answer of these questions of an open questionnaire, one page after the other. */
export async function answerQuestions(page: Page, from: number, to: number) {
  for (let number = from; number <= to; number++) {
    await pagesRest(page);
    const choices = page.getByRole('radiogroup').nth(number - 1);
    await choices.getByRole('radio').last().click();
    await press(page, 'Next');
  }
}
