import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { expect, onTestFinished, test, vi } from 'vitest';

import { readApplicationKeys } from './build-environment.mjs';
import { checkApplicationKeys } from './vite-options.mjs';

function useKeys(text: string) {
  const folder = mkdtempSync(path.join(tmpdir(), 'keys-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const file = path.join(folder, 'release.env');
  writeFileSync(file, text);
  vi.stubEnv('ENVFILE', file);
}

test('a secret of the build reaches no bundle', () => {
  useKeys('APP_NAME=Quenlow\nUPLOAD_PASSWORD=secret\n');
  expect(readApplicationKeys()).toEqual({
    APP_NAME: 'Quenlow',
    BUILD_TIMESTAMP: expect.any(String),
  });
});

test('a build ends where a key is missing that the application needs', async () => {
  const keys = `${readFileSync('development.env', 'utf8')}QUARRO_PUBLIC_KEY=key\n`;
  useKeys(keys);
  await checkApplicationKeys();
  useKeys(keys.replace('PATIENT_API_URL', 'OTHER_URL'));
  await expect(checkApplicationKeys()).rejects.toThrow('PATIENT_API_URL');
});
