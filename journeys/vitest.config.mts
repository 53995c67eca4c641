import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: { include: ['journeys/**/*.test.ts'], testTimeout: 60_000, hookTimeout: 60_000 },
});
