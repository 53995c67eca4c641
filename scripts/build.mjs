// Bundles the application, for all targets at once: node scripts/build.mjs web web-dev android ios [--no-bytecode]
import { spawn } from 'node:child_process';
import path from 'node:path';

import { readBuildEnvironment } from './build-environment.mjs';

const application = path.join(import.meta.dirname, '../packages/apps/ql-app');
const flags = process.argv.slice(2).filter((argument) => argument.startsWith('--'));
const targets = process.argv.slice(2).filter((argument) => !argument.startsWith('--'));

// Makes the keys of this machine's clinic, once for all bundlers.
readBuildEnvironment();

for (const target of targets) {
  const started = Date.now();
  const [platform, mode] = target.split('-');
  const options = [...flags, ...(mode ? [`--${mode}`] : []), '--output-dir', `dist/${target}`];
  spawn('npx', ['expo', 'export', '--platform', platform, ...options], {
    cwd: application,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: 'inherit',
  }).on('exit', (code) => {
    process.exitCode ||= code ?? 1;
    console.log(`${target}: ${((Date.now() - started) / 1000).toFixed(1)} s`);
  });
}
