// Bundles the application, for all targets at once: node scripts/build.mjs web web-dev android ios [--no-bytecode]
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';

import { build } from 'vite';

import { readBuildEnvironment } from './build-environment.mjs';

const application = path.join(import.meta.dirname, '../packages/apps/ql-app');
const targets = process.argv.slice(2).filter((argument) => !argument.startsWith('--'));
const flags = process.argv.slice(2).filter((argument) => argument.startsWith('--'));

// Makes the keys of this machine's clinic, once for all bundlers.
readBuildEnvironment();

const forBrowsers = (mode, outDir) =>
  build({ root: application, mode, build: { outDir, emptyOutDir: true } });

async function forPhones(platform, outDir) {
  const options = ['--platform', platform, '--output-dir', outDir, ...flags];
  const bundler = spawn('npx', ['expo', 'export', ...options], {
    cwd: application,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: 'inherit',
  });
  const [code] = await once(bundler, 'exit');
  if (code !== 0) throw new Error(`${platform} can't be bundled`);
}

const builders = {
  web: (outDir) => forBrowsers('production', outDir),
  'web-dev': (outDir) => forBrowsers('development', outDir),
  android: (outDir) => forPhones('android', outDir),
  ios: (outDir) => forPhones('ios', outDir),
};

await Promise.all(
  targets.map(async (target) => {
    const started = Date.now();
    await builders[target](`dist/${target}`);
    console.log(`${target}: ${((Date.now() - started) / 1000).toFixed(1)} s`);
  }),
);
