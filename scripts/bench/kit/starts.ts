// Starts of the built application, for the benchmarks of its first screens.
import { execFileSync, fork } from 'node:child_process';
import { once } from 'node:events';

import type { Clinic } from '@ql/clinic';
import type { Browser, BrowserContext } from 'playwright-core';

import { signIn } from '../../../journeys/kit/patient';
import type { Start } from './phone-starts';

export const USERNAME = 'everything@example.org';

/** What Today shows once it can be used. */
export const today = ['Today', 'View intro'];

export const builds = 'packages/apps/ql-app/dist';
execFileSync('node', ['scripts/build.mjs', 'web', 'android', '--no-bytecode']);

/**
 * Without the compilers of Node, which phones lack; SQLite keeps WebAssembly. Phones collect garbage beside the
 * application, and not that of earlier starts.
 */
const interpreted =
  '--no-opt --no-sparkplug --no-flush-bytecode --regexp-interpret-all --expose-gc --min-semi-space-size=64 --max-semi-space-size=64';

export function startsOnPhone(application: string) {
  const phone = fork('scripts/run.mjs', ['scripts/bench/kit/phone-starts.ts'], {
    execArgv: interpreted.split(' '),
    env: { ...process.env, PHONE_BUILDS: application },
  });
  // It has told why.
  phone.on('exit', () => process.exit(1));
  return async (start: Start): Promise<number> => {
    phone.send(start);
    const [taken] = await once(phone, 'message');
    return taken;
  };
}

export const newContext = (browser: Browser) =>
  browser.newContext({ viewport: { width: 390, height: 844 } });

/** In milliseconds, until the frame is drawn in which the page shows all these words. */
export const timeUntilShown = (words: readonly string[]) =>
  new Promise<number>((resolve) => {
    function look() {
      const text = document.querySelector('#root > *')?.textContent;
      const isShown = text !== undefined && words.every((word) => text?.includes(word));
      if (isShown) setTimeout(() => resolve(performance.now()));
      else requestAnimationFrame(look);
    }
    requestAnimationFrame(look);
  });

/** A browser in which the patient has signed in. */
export async function signedIn(browser: Browser, clinic: Clinic, address: string) {
  const context = await newContext(browser);
  const page = await context.newPage();
  await page.goto(address);
  await signIn(page, clinic, USERNAME);
  await page.evaluate(timeUntilShown, today);
  await page.close();
  return context;
}

export async function openOnSlowMachine(context: BrowserContext) {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return page;
}

export async function timeToStart(
  context: BrowserContext,
  address: string,
  words: readonly string[],
) {
  const page = await openOnSlowMachine(context);
  await page.goto(address, { waitUntil: 'commit' });
  const taken = await page.evaluate(timeUntilShown, words);
  await page.close();
  return taken;
}
