import { defineConfig } from 'vitest/config';

import { timeLimits } from '../scripts/time-limits.mjs';
import { buildEnvironmentPlugin } from '../scripts/vite-options.mjs';

export default defineConfig({
  plugins: [buildEnvironmentPlugin()],
  test: {
    ...timeLimits,
    projects: [
      {
        extends: true,
        // A browser alone keeps two processors busy. Journeys run in real time, which a slow machine may miss.
        test: { name: 'browser', include: ['journeys/*.test.ts'], maxWorkers: '50%', retry: 2 },
      },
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
