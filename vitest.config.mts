import path from 'node:path';

import { defineConfig } from 'vitest/config';

import { timeLimits } from './scripts/time-limits.mjs';
import { buildEnvironmentPlugin, extensions, mediaPlugin } from './scripts/vite-options.mjs';

const packaged = (name: string, file = 'lib/module/index.js') => ({
  find: new RegExp(`^${name}$`),
  replacement: path.join(import.meta.dirname, 'node_modules', name, file),
});

const native = [
  'react-native-gesture-handler',
  'react-native-safe-area-context',
  'react-native-screens',
  'react-native-svg',
];

export default defineConfig({
  plugins: [buildEnvironmentPlugin(), mediaPlugin()],
  resolve: {
    extensions: extensions('.memory', '.web', '.tools'),
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      ...native.map((name) => packaged(name)),
    ],
  },
  define: { __DEV__: 'true' },
  test: {
    ...timeLimits,
    experimental: { fsModuleCache: true },
    silent: 'passed-only',
    server: { deps: { inline: [...native, /@react-navigation/] } },
    projects: [
      {
        extends: true,
        test: {
          name: 'node',
          environment: 'node',
          include: ['{packages,tools,scripts}/**/*.test.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'screens',
          environment: 'happy-dom',
          include: ['packages/**/*.test.tsx'],
          setupFiles: ['scripts/simulated-page.ts'],
        },
      },
    ],
  },
});
