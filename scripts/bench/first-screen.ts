import { execFileSync } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import type { Browser } from 'playwright-core';

import { launchBrowser } from '../../journeys/kit/browser';
import { serve } from '../../journeys/kit/site';
import type { Benchmarks } from '../bench';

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
  execFileSync('npx', ['expo', 'export', '--platform', 'web'], {
    cwd: folder,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
  return path.join(folder, 'dist');
}

async function opening(browser: Browser, build: string) {
  const { address } = await serve(build);
  return async () => {
    const context = await browser.newContext();
    const page = await context.newPage();
    await page.goto(address, { waitUntil: 'commit' });
    await page.locator('#root > *').waitFor();
    await context.close();
  };
}

export const benchmarks: Benchmarks = {
  'the first screen of the release build': {
    against: 'an empty application of the same toolchain',
    atMost: 1.5,
    async prepare() {
      execFileSync('node', ['scripts/build.mjs', 'web']);
      const browser = await launchBrowser();
      return {
        measured: await opening(browser, 'packages/apps/ql-app/dist/web'),
        baseline: await opening(browser, buildEmptyApplication()),
      };
    },
  },
};
