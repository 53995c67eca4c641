import path from 'node:path';

import { startClinic } from '@ql/clinic';

import { launchBrowserFor } from '../../journeys/kit/browser';
import { servePage } from '../../journeys/kit/page';
import { serve } from '../../journeys/kit/site';
import type { Benchmarks } from '../bench';
import { longestWait } from './kit/longest-wait';
import {
  builds,
  openOnSlowMachine,
  signedIn,
  startsOnPhone,
  timeToStart,
  timeUntilShown,
  today,
  USERNAME,
} from './kit/starts';

interface Machine {
  readonly start: () => Promise<number>;
  /** How long a press waits at most while Today is new. */
  readonly press: () => Promise<number>;
  /** "Medication history", from the press. */
  readonly openHistory: () => Promise<number>;
}

const NEW_FOR_MS = 10_000;

const clinic = await startClinic();
const [{ address }, tools] = await Promise.all([
  serve(path.join(builds, 'web')),
  servePage('scripts/bench/kit/years-page.ts'),
]);
const browser = await launchBrowserFor(clinic);

async function browserAfter(days: number): Promise<Machine> {
  const context = await signedIn(browser, clinic, address);
  const page = await context.newPage();
  // At the application's address they find its database.
  await page.route(`${address}/**`, (route) =>
    route.continue({ url: route.request().url().replace(address, tools.address) }),
  );
  await page.goto(address);
  await page.evaluate((count) => window.years.store(count), days);
  await page.close();
  // A slow machine is made by holding up everything: how long a press waits would say nothing.
  async function press() {
    const started = await context.newPage();
    await started.goto(address);
    await started.evaluate(timeUntilShown, today);
    const waited = await started.evaluate(longestWait, NEW_FOR_MS);
    await started.close();
    return waited;
  }
  async function openHistory() {
    const started = await openOnSlowMachine(context);
    await started.goto(address);
    await started.getByRole('tab', { name: 'My health' }).click();
    await started.getByRole('button', { name: 'Medication' }).click();
    const whenPressed = await started
      .getByRole('button', { name: 'View history' })
      .evaluate((button: HTMLElement) => {
        const now = performance.now();
        button.click();
        return now;
      });
    const whenShown = await started.evaluate(timeUntilShown, ['Yesterday']);
    await started.close();
    return whenShown - whenPressed;
  }
  // After the first login the library comes, for longer than a press is watched.
  await press();
  await press();
  return { start: () => timeToStart(context, address, today), press, openHistory };
}

async function phoneAfter(days: number): Promise<Machine> {
  const page = await browser.newPage();
  await page.goto(tools.address);
  const records = await page.evaluate((count) => window.years.rowsOf(count), days);
  await page.close();
  const start = startsOnPhone(builds);
  const account = { username: USERNAME, password: clinic.password };
  const wanted = { address: clinic.address('patient'), account, words: today };
  await start({ ...wanted, records });
  const press = () => start({ ...wanted, pressesFor: NEW_FOR_MS });
  // So do the medicines.
  await press();
  const openHistory = () => start({ ...wanted, opensHistory: true });
  return { start: () => start(wanted), press, openHistory };
}

const [NOTHING, WEEK, TEN_YEARS] = [0, 7, 3652];

/** Each of them serves several rows. */
function remembering(after: (days: number) => Promise<Machine>) {
  const machines = new Map<number, Promise<Machine>>();
  return (days: number) => {
    const machine = machines.get(days) ?? after(days);
    machines.set(days, machine);
    return machine;
  };
}

function rowsOf(place: string, make: (days: number) => Promise<Machine>): Benchmarks {
  const after = remembering(make);
  const compared = (act: keyof Machine, days: number, fewer: number) => async () => {
    const [many, few] = [await after(days), await after(fewer)];
    return { measured: many[act], baseline: few[act] };
  };
  return {
    [`Today ${place} after a week`]: {
      against: 'with nothing recorded',
      atMost: 1.5,
      prepare: compared('start', WEEK, NOTHING),
    },
    [`Today ${place} after ten years`]: {
      against: 'after a week',
      atMost: 1.5,
      prepare: compared('start', TEN_YEARS, WEEK),
    },
    [`the longest wait of a press ${place} after ten years`]: {
      against: 'after a week',
      atMost: 2,
      limit: 100,
      rounds: 3,
      prepare: compared('press', TEN_YEARS, WEEK),
    },
    [`"Medication history" ${place} after ten years`]: {
      against: 'after a week',
      atMost: 2,
      rounds: 5,
      prepare: compared('openHistory', TEN_YEARS, WEEK),
    },
  };
}

export const benchmarks: Benchmarks = {
  ...rowsOf('on a phone', phoneAfter),
  ...rowsOf('in a browser', browserAfter),
};
