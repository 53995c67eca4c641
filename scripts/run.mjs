// Runs a TypeScript file of this project: node scripts/run.mjs FILE [ARGUMENTS]
import { runnerImport } from 'vite';

import { buildEnvironmentPlugin, extensions } from './vite-options.mjs';

await runnerImport(`./${process.argv[2]}`, {
  configFile: false,
  logLevel: 'error',
  plugins: [buildEnvironmentPlugin()],
  resolve: { extensions: extensions('.memory', '.web', '.tools') },
});
