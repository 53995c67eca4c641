// Bundles for browsers, and the pages of `npm start`.
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

import { readBuildEnvironment } from '../../../scripts/build-environment.mjs';
import {
  buildEnvironmentPlugin,
  checkApplicationKeys,
  extensions,
  mediaPlugin,
} from '../../../scripts/vite-options.mjs';
import { hasDeveloperTools, released } from './build-rules.mjs';

const { expo } = JSON.parse(readFileSync(path.join(import.meta.dirname, 'app.json')));
const { resolve } = createRequire(import.meta.url);
const sqlite = path.join(path.dirname(resolve('@evolu/sqlite-wasm/package.json')), 'sqlite-wasm');

const releasePlugin = {
  name: 'release',
  enforce: 'pre',
  load: (id) => released.get(id),
};

await checkApplicationKeys();

export default defineConfig(({ mode }) => ({
  logLevel: 'error',
  plugins: [react(), buildEnvironmentPlugin(), mediaPlugin(), releasePlugin],
  define: {
    __DEV__: mode === 'development',
    global: 'globalThis',
    'process.env.NODE_ENV': JSON.stringify(mode),
    'process.env.EXPO_OS': JSON.stringify('web'),
    // What the page says of itself.
    'process.env.APP_MANIFEST': {
      name: readBuildEnvironment().APP_LABEL,
      slug: expo.slug,
      version: expo.version,
    },
  },
  oxc: { jsx: { development: mode === 'development' } },
  resolve: {
    extensions: extensions(...(hasDeveloperTools ? ['.tools'] : []), '.web'),
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      // The package doesn't export it.
      { find: '@evolu/sqlite-wasm/sqlite-wasm', replacement: sqlite },
    ],
  },
  build: {
    minify: mode !== 'development',
    // Expo's sources import types as if they were values.
    rolldownOptions: { shimMissingExports: true },
  },
  // One by one, thousands of modules would keep a page waiting.
  experimental: { bundledDev: true },
}));
