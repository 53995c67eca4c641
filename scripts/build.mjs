// Bundles the application: node scripts/build.mjs web android ios [--dev] [--no-bytecode]
import { execFileSync } from 'node:child_process';
import path from 'node:path';

const application = path.join(import.meta.dirname, '../packages/apps/ql-app');
const flags = process.argv.slice(2).filter((argument) => argument.startsWith('--'));
const targets = process.argv.slice(2).filter((argument) => !argument.startsWith('--'));

for (const target of targets) {
  const started = Date.now();
  execFileSync(
    'npx',
    ['expo', 'export', ...flags, '--platform', target, '--output-dir', `dist/${target}`],
    {
      cwd: application,
      env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
      stdio: 'inherit',
    },
  );
  console.log(`${target}: ${((Date.now() - started) / 1000).toFixed(1)} s`);
}
