import { execFileSync, fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { startClinic } from '@ql/clinic';
import type { BrowserContext } from 'playwright-core';

import { launchBrowser } from '../../journeys/kit/browser';
import { signIn } from '../../journeys/kit/patient';
import { serve } from '../../journeys/kit/site';
import type { Benchmark, Benchmarks } from '../bench';
import type { Start } from '../phone-starts';

const USERNAME = 'everything@example.org';

/** What each screen shows once it can be used. */
const loginForm = ['Forgotten password?'];
const today = ['Today', 'View intro'];
const emptyScreen = ['Empty'];

const emptyApplication = {
  'package.json': '{ "name": "empty-application", "version": "1.0.0", "main": "index.js" }',
  'app.json': '{ "expo": { "name": "Empty", "slug": "empty", "web": { "bundler": "metro" } } }',
  'index.js': `
    import { registerRootComponent } from 'expo';
    import { createElement } from 'react';
    import { Text } from 'react-native';
    registerRootComponent(() => createElement(Text, null, 'Empty'));
  `,
};

function buildEmptyApplication(): string {
  const folder = path.resolve('.development/empty-application');
  mkdirSync(folder, { recursive: true });
  for (const [name, text] of Object.entries(emptyApplication)) {
    writeFileSync(path.join(folder, name), text);
  }
  for (const platform of ['web', 'android']) {
    const options = ['--platform', platform, '--no-bytecode', '--output-dir', `dist/${platform}`];
    execFileSync('npx', ['expo', 'export', ...options], {
      cwd: folder,
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    });
  }
  return path.join(folder, 'dist');
}

execFileSync('node', ['scripts/build.mjs', 'web', 'android', '--no-bytecode']);
const applications = ['packages/apps/ql-app/dist', buildEmptyApplication()];

/**
 * Without the compilers of Node, which phones lack; SQLite keeps WebAssembly. Phones collect garbage beside the
 * application, and not that of earlier starts.
 */
const interpreted =
  '--no-opt --no-sparkplug --no-flush-bytecode --regexp-interpret-all --expose-gc --min-semi-space-size=64 --max-semi-space-size=64';

function startsOnPhone(builds: string) {
  const phone = fork('scripts/run.mjs', ['scripts/phone-starts.ts'], {
    execArgv: interpreted.split(' '),
    env: { ...process.env, PHONE_BUILDS: builds },
  });
  return async (start: Start) => {
    phone.send(start);
    const [taken] = await once(phone, 'message');
    return taken;
  };
}

async function onPhone(words: readonly string[], isSignedIn: boolean) {
  const [real, empty] = applications.map(startsOnPhone);
  const clinic = await startClinic();
  const address = clinic.address('patient');
  const account = isSignedIn ? { username: USERNAME, password: clinic.password } : undefined;
  return {
    measured: () => real?.({ address, account, words }),
    baseline: () => empty?.({ address, words: emptyScreen }),
  };
}

/** In milliseconds, until the frame is drawn in which the page shows all these words. */
const timeUntilShown = (words: readonly string[]) =>
  new Promise<number>((resolve) => {
    function look() {
      const text = document.querySelector('#root > *')?.textContent;
      const isShown = text !== undefined && words.every((word) => text?.includes(word));
      if (isShown) setTimeout(() => resolve(performance.now()));
      else requestAnimationFrame(look);
    }
    requestAnimationFrame(look);
  });

async function openPage(context: BrowserContext, address: string, words: readonly string[]) {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto(address, { waitUntil: 'commit' });
  const taken = await page.evaluate(timeUntilShown, words);
  await page.close();
  return taken;
}

async function inChromium(words: readonly string[], isSignedIn: boolean) {
  const [real, empty] = await Promise.all(
    applications.map((builds) => serve(path.join(builds, 'web'))),
  );
  const clinic = await startClinic();
  const { port } = new URL(clinic.address('patient'));
  const browser = await launchBrowser([
    `--host-resolver-rules=MAP *.localhost:8100 127.0.0.1:${port}`,
  ]);
  const newContext = () => browser.newContext({ viewport: { width: 390, height: 844 } });
  const known = isSignedIn ? await newContext() : undefined;
  if (known && real) {
    const page = await known.newPage();
    await page.goto(real.address);
    await signIn(page, clinic, USERNAME);
    await page.evaluate(timeUntilShown, words);
    await page.close();
  }
  const open = (site: typeof real, shown: readonly string[]) => async () => {
    const context = known ?? (await newContext());
    const taken = await openPage(context, site?.address ?? '', shown);
    if (!known) await context.close();
    return taken;
  };
  return { measured: open(real, words), baseline: open(empty, words.length ? emptyScreen : []) };
}

const budget = (atMost: number, prepare: Benchmark['prepare']): Benchmark => ({
  against: 'an empty application of the same toolchain',
  atMost,
  prepare,
});

export const benchmarks: Benchmarks = {
  'the first sign of life in a browser': budget(1.5, () => inChromium([], false)),
  'the login form in a browser': budget(7, () => inChromium(loginForm, false)),
  'Today in a browser': budget(9, () => inChromium(today, true)),
  'the login form on a phone': budget(15, () => onPhone(loginForm, false)),
  'Today on a phone': budget(25, () => onPhone(today, true)),
};
