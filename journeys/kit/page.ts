import { rmSync } from 'node:fs';
import { mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { build } from 'vite';

import { serve } from './site';

/** Serves an empty page that runs this script, built as the application is for patients. */
export async function servePage(script: string) {
  const folder = await mkdtemp(path.join(tmpdir(), 'page-'));
  await build({
    configFile: 'packages/apps/ql-app/vite.config.mjs',
    build: {
      outDir: folder,
      rolldownOptions: { input: script, output: { entryFileNames: 'page.js' } },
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
