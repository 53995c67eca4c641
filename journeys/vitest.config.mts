import { defineConfig } from 'vitest/config';

import { buildEnvironmentPlugin } from '../scripts/vite-options.mjs';

export default defineConfig({
  plugins: [buildEnvironmentPlugin()],
  test: { include: ['journeys/**/*.test.ts'], testTimeout: 60_000, hookTimeout: 60_000 },
});
