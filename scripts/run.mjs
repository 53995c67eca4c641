// Runs a TypeScript file of this project: node scripts/run.mjs FILE [ARGUMENTS]
import { runnerImport } from 'vite';

import { buildEnvironmentPlugin, resolveExtensions } from './vite-options.mjs';

await runnerImport(`./${process.argv[2]}`, {
  configFile: false,
  logLevel: 'error',
  plugins: [buildEnvironmentPlugin()],
  resolve: { extensions: resolveExtensions },
});
