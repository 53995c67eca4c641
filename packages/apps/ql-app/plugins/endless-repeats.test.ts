import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import path from 'node:path';

import type { ExportedConfig } from 'expo/config-plugins';
import { expect, onTestFinished, test } from 'vitest';

import endlessRepeats from './endless-repeats.mjs';

const LIBRARY = 'react-native-notify-kit';
const SOURCE = 'ios/NotifeeCore/NotifeeCoreUtil.m';

test('one line of the library is changed, once, and a library without it fails the build', async () => {
  const projectRoot = mkdtempSync(path.join(tmpdir(), 'repeats-'));
  onTestFinished(() => rmSync(projectRoot, { recursive: true }));
  const installed = path.dirname(createRequire(import.meta.url).resolve(`${LIBRARY}/package.json`));
  const copy = path.join(projectRoot, 'node_modules', LIBRARY);
  const file = path.join(copy, SOURCE);
  mkdirSync(path.dirname(file), { recursive: true });
  writeFileSync(path.join(copy, 'package.json'), '{}');
  const original = readFileSync(path.join(installed, SOURCE), 'utf8');
  const changed = 'return [triggerDict[@"repeatInterval"] integerValue] > 1;';
  writeFileSync(file, original.replace(changed, 'return YES;'));

  const config: ExportedConfig = endlessRepeats({ name: '', slug: '' });
  const modRequest = {
    projectRoot,
    platformProjectRoot: projectRoot,
    platform: 'ios',
    modName: 'dangerous',
    introspect: false,
  } as const;
  const prebuild = async () =>
    config.mods?.ios?.dangerous?.({
      ...config,
      modRequest,
      modResults: undefined,
      modRawConfig: config,
    });
  await prebuild();
  await prebuild();
  const [before, after, ...others] = readFileSync(file, 'utf8').split(changed);
  expect(before).toMatch(/isRollingTimestampTrigger:(?:(?!\n\}).)*$/s);
  expect(after).toMatch(/^\n\}\n/);
  expect(others).toEqual([]);

  writeFileSync(file, 'return NO;');
  await expect(prebuild()).rejects.toThrow(file);
});
