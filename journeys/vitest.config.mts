import { defineConfig } from 'vitest/config';

import { timeLimits } from '../scripts/time-limits.mjs';
import { buildEnvironmentPlugin } from '../scripts/vite-options.mjs';

/** What phones link is read from the build keys, so these must be those of the bundles. */
const env = { ENVFILE: '.development/release.env' };

/** From one edge of what phones are to the other. */
const walks = (['android', 'ios'] as const).flatMap((system) =>
  [1, 2].flatMap((fontScale) => [
    { system, width: 390, height: 844, fontScale },
    { system, width: 320, height: 568, fontScale },
  ]),
);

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
          env,
          include: ['journeys/phones/*.test.ts'],
          isolate: false,
          maxWorkers: 2,
          // Second taps must follow at once, which a busy machine may miss.
          retry: 2,
        },
      },
      ...walks.map((walk) => ({
        extends: true as const,
        test: {
          name: `walk-${walk.system}-${walk.width}-${walk.fontScale}`,
          env,
          include: ['journeys/phones/walk/*.test.ts'],
          testTimeout: 600_000,
          provide: { walk },
        },
      })),
    ],
  },
});
