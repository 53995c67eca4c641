/*
 * Times how long the application takes to show its first screens, in a browser and on a phone,
 * beside an empty application that is built as this module loads. For each benchmark a clinic is
 * started and two functions are returned, one for each application, and a start ends when the
 * given words are shown. The budgets are ratios to the empty application, so they cover what the
 * application adds to its toolchain.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { startClinic } from '@ql/clinic';
import { build } from 'vite';

import { launchBrowserFor } from '../../journeys/kit/browser';
import { serve } from '../../journeys/kit/site';
import type { Benchmark, Benchmarks } from '../bench';
import {
  builds,
  newContext,
  signedIn,
  startsOnPhone,
  timeToStart,
  today,
  USERNAME,
} from './kit/starts';

/** What each screen shows once it can be used. */
const loginForm = ['Forgotten password?'];
const emptyScreen = ['Empty'];

/**
 * Both builds start from index.js: the web build by the script in index.html, the phone build by
 * main in package.json.
 */
const emptyApplication = {
  'package.json': '{ "name": "empty-application", "version": "1.0.0", "main": "index.js" }',
  'app.json': '{ "expo": { "name": "Empty", "slug": "empty" } }',
  'index.html': '<div id="root"></div><script type="module" src="/index.js"></script>',
  'index.js': `
    import { registerRootComponent } from 'expo';
    import { createElement } from 'react';
    import { Text } from 'react-native';
    registerRootComponent(() => createElement(Text, null, 'Empty'));
  `,
};

/**
 * Gives the folder that holds both builds, 'web' and 'android', for use in the same way as the
 * builds of the real application.
 */
async function buildEmptyApplication(): Promise<string> {
  const folder = path.resolve('.development/empty-application');
  mkdirSync(folder, { recursive: true });
  for (const [name, text] of Object.entries(emptyApplication)) {
    writeFileSync(path.join(folder, name), text);
  }
  const configFile = 'packages/apps/ql-app/vite.config.mjs';
  // The configuration is that of the real application, while root points to the empty one; outDir
  // is relative to that root.
  await build({ configFile, root: folder, build: { outDir: 'dist/web' } });
  const options = ['--platform', 'android', '--no-bytecode', '--output-dir', 'dist/android'];
  // Runs in the new folder so that Expo takes its package.json and app.json. The call blocks until
  // the export is done, and throws if it fails.
  execFileSync('npx', ['expo', 'export', ...options], {
    cwd: folder,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  return path.join(folder, 'dist');
}

/**
 * The order matters: both functions below take the real application first and the empty one
 * second. The import of this module waits for the build.
 */
const applications = [builds, await buildEmptyApplication()];

async function onPhone(words: readonly string[], isSignedIn: boolean) {
  const [real, empty] = applications.map(startsOnPhone);
  const clinic = await startClinic();
  const address = clinic.address('patient');
  const account = isSignedIn ? { username: USERNAME, password: clinic.password } : undefined;
  return {
    measured: () => real?.({ address, account, words }),
    // The empty application has no login, so it gets no account and waits for its own word.
    baseline: () => empty?.({ address, words: emptyScreen }),
  };
}

async function inChromium(words: readonly string[], isSignedIn: boolean) {
  const [real = '', empty = ''] = await Promise.all(
    applications.map(async (built) => (await serve(path.join(built, 'web'))).address),
  );
  const clinic = await startClinic();
  const browser = await launchBrowserFor(clinic);
  const known = isSignedIn ? await signedIn(browser, clinic, real) : undefined;
  const open = (address: string, shown: readonly string[]) => async () => {
    // A signed-in context is made once and used by every run of both sides, so it must stay open.
    // Without a login, each run has a new context, which is closed afterwards.
    const context = known ?? (await newContext(browser));
    const taken = await timeToStart(context, address, shown);
    if (!known) await context.close();
    // A number given back here counts as the time of the run; a clock around the whole function
    // would also include making and closing the context.
    return taken;
  };
  // No words means that neither side waits for a text, as in the first sign of life. Otherwise the
  // empty application waits for 'Empty', whatever the real one has to show.
  return { measured: open(real, words), baseline: open(empty, words.length ? emptyScreen : []) };
}

const budget = (atMost: number, prepare: Benchmark['prepare']): Benchmark => ({
  against: 'an empty application of the same toolchain',
  atMost,
  prepare,
});

export const benchmarks: Benchmarks = {
  'the first sign of life in a browser': budget(1.5, () => inChromium([], false)),
  'the login form in a browser': budget(10, () => inChromium(loginForm, false)),
  'Today in a browser': budget(13, () => inChromium(today, true)),
  'the login form on a phone': budget(15, () => onPhone(loginForm, false)),
  'Today on a phone': budget(28, () => onPhone(today, true)),
};
