import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import environment from '@ql/build-environment';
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

test('a build ends where a key is missing or wrong that the application needs', async () => {
  const publicKey = environment.QUARRO_PUBLIC_KEY?.replaceAll('\n', '');
  const keys = `${readFileSync('development.env', 'utf8')}QUARRO_PUBLIC_KEY=${publicKey}\n`;
  useKeys(keys);
  await checkApplicationKeys();
  useKeys(keys.replace('PATIENT_API_URL', 'OTHER_URL'));
  await expect(checkApplicationKeys()).rejects.toThrow('PATIENT_API_URL');
  useKeys(`${keys}QUARRO_PUBLIC_KEY=key\n`);
  await expect(checkApplicationKeys()).rejects.toThrow('QUARRO_PUBLIC_KEY');
});
