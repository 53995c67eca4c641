import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { expect, onTestFinished, test, vi } from 'vitest';

import { readApplicationKeys } from './build-environment.mjs';

test('a secret of the build reaches no bundle', () => {
  const folder = mkdtempSync(path.join(tmpdir(), 'keys-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const file = path.join(folder, 'release.env');
  writeFileSync(file, 'APP_NAME=Quenlow\nUPLOAD_PASSWORD=secret\n');
  vi.stubEnv('ENVFILE', file);
  expect(readApplicationKeys()).toEqual({
    APP_NAME: 'Quenlow',
    BUILD_TIMESTAMP: expect.any(String),
  });
});
