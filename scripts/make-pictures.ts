// Screens as a phone lays them out, each beside the same one in Chromium: tools/phone/README.md tells what to ask for.
import { setTimeout } from 'node:timers/promises';

import { startClinic } from '@ql/clinic';
import { openPhone, Storage } from '@ql/phone';

import { launchBrowserFor } from '../journeys/kit/browser';
import { notePresses, onThisPage, pagesRest, press, setTextSize } from '../journeys/kit/patient';
import { serve } from '../journeys/kit/site';
import { reachable, stepsTo, take } from '../journeys/phones/steps';
import { furtherWays, type Step } from '../journeys/phones/ways';

const words = process.argv.slice(3);
const size = words.find((word) => /^\d+x\d+$/.test(word)) ?? '390x844';
const [width = 0, height = 0] = size.split('x').map(Number);
const percent = Number.parseFloat(words.find((word) => word.endsWith('%')) ?? '100');
const system = words.includes('ios') ? 'ios' : 'android';
const names = words.filter((word) => /^[A-Z]/.test(word));

/** Later ways of a feature need what was recorded on its earlier ones, and all need the login. */
const featureOf = (name: string) => name.split('_')[0];
const features = ['User', 'Quenlow', ...names.map(featureOf)];
const asked = [...reachable, ...furtherWays].filter(
  ([name]) => !names.length || features.includes(featureOf(name)),
);

/** Until what has come has found its place. */
const settle = () => setTimeout(1000);

const storage = new Storage();
const phonesClinic = await startClinic();
const display = { width, height, fontScale: percent / 100 };
const open = () => openPhone({ system, storage, clinic: phonesClinic, display });
let phone = await open();
const { scale } = phone.scene().device.display;

const clinic = await startClinic();
const site = await serve('packages/apps/ql-app/dist/web');
const browser = await launchBrowserFor(clinic, '--disable-smooth-scrolling');
const context = await browser.newContext({
  viewport: { width, height },
  deviceScaleFactor: scale,
});
await notePresses(context);
await setTextSize(context, percent);
const page = await context.newPage();
await openPage();

async function openPage() {
  await page.goto(site.address);
  await page.getByRole('button').first().waitFor();
}

async function takeInBrowser(step: Step) {
  if (typeof step === 'string' || step instanceof RegExp) {
    await press(page, step);
  } else if ('field' in step) {
    await page.getByRole('textbox', { name: step.field, exact: true }).fill(step.text);
  } else if ('slider' in step) {
    await page.getByRole('slider', { name: step.slider }).press('End');
  } else if ('list' in step) {
    await page.getByLabel(step.list).selectOption({ index: step.entry });
  } else if ('time' in step) {
    await press(page, step.time);
    await press(page, 'Confirm');
  } else if ('role' in step) {
    await pagesRest(page);
    await page.getByRole(step.role, { name: step.name, exact: true }).and(onThisPage(page)).click();
  }
}

async function restart() {
  phone.stop();
  phone = await open();
  await openPage();
  await settle();
}

const folder = `journeys/pictures/${system}-${size}-${percent}`;
const sheet = await browser.newPage();

async function draw(name: string) {
  // Some screens turn the phone.
  const { width, height, scale } = phone.scene().device.display;
  await page.setViewportSize({ width, height });
  await sheet.setViewportSize({
    width: Math.ceil(2 * width * scale),
    height: Math.ceil(height * scale),
  });
  await settle();
  const picture = await page.screenshot();
  const address = `data:image/png;base64,${picture.toString('base64')}`;
  const place = `left: ${width}px; top: 0; width: ${width}px`;
  await sheet.setContent(`${phone.picture()}<img src="${address}" style="${place}">`);
  await sheet.evaluate(() => document.fonts.ready);
  await sheet.screenshot({ path: `${folder}/${name}.png` });
}

let here: string | undefined;
for (const [place, [name, { from, press: last }]] of asked.entries()) {
  const isNear = from === here;
  if (!isNear) await restart();
  const steps = [...(isNear || !from ? [] : stepsTo(from)), ...last];
  for (const step of steps)
    await Promise.all([take({ system, storage, phone }, step), takeInBrowser(step)]);
  here = name;
  if (names.length && !names.some((start) => name.startsWith(start))) continue;
  const visits = asked.slice(0, place + 1).filter(([screen]) => screen === name);
  await draw(`${name}-${visits.length}`);
}

phone.stop();
storage.remove();
await browser.close();
site.server.close();
await Promise.all([phonesClinic.stop(), clinic.stop()]);
console.log(`The pictures are in ${folder}`);
