import { rmSync } from 'node:fs';
import { mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { build } from 'vite';

import { buildEnvironmentPlugin } from '../../scripts/vite-options.mjs';
import { serve } from './site';

const sqlite = path.resolve('node_modules/@evolu/sqlite-wasm/sqlite-wasm');

/** Serves an empty page that runs this script, with phone services in their form for browsers. */
export async function servePage(script: string) {
  const folder = await mkdtemp(path.join(tmpdir(), 'page-'));
  await build({
    configFile: false,
    logLevel: 'error',
    // As patients get it: React's form for developers takes four times as long.
    define: {
      __DEV__: 'false',
      global: 'globalThis',
      'process.env.NODE_ENV': JSON.stringify('production'),
    },
    oxc: { jsx: { development: false } },
    plugins: [buildEnvironmentPlugin()],
    resolve: {
      extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js'],
      alias: {
        'react-native': 'react-native-web',
        '@evolu/sqlite-wasm/sqlite-wasm': sqlite,
        '@evolu/sqlite-wasm/sqlite3.wasm': `${sqlite}/jswasm/sqlite3.wasm?url`,
      },
    },
    build: {
      outDir: folder,
      rolldownOptions: {
        input: script,
        output: { entryFileNames: 'page.js' },
        // Expo's sources import types as if they were values.
        shimMissingExports: true,
      },
    },
  });
  await writeFile(
    path.join(folder, 'index.html'),
    '<script type="module" src="/page.js"></script>',
  );
  const site = await serve(folder);
  site.server.on('close', () => rmSync(folder, { recursive: true }));
  return site;
}
