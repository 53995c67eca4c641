import { defineConfig } from 'vitest/config';

import { buildEnvironmentPlugin } from '../scripts/vite-options.mjs';

export default defineConfig({
  plugins: [buildEnvironmentPlugin()],
  test: {
    testTimeout: 60_000,
    hookTimeout: 60_000,
    projects: [
      { extends: true, test: { name: 'browser', include: ['journeys/*.test.ts'] } },
      {
        extends: true,
        // The packages and the bundles are read once for all files of a worker.
        test: {
          name: 'phones',
          include: ['journeys/phones/*.test.ts'],
          isolate: false,
          maxWorkers: 2,
        },
      },
    ],
  },
});
