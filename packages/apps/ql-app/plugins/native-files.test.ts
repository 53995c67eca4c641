import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import path from 'node:path';

import type { ExportedConfig, Mod } from 'expo/config-plugins';
import { expect, onTestFinished, test } from 'vitest';

import androidKey from './android-key.mjs';
import endlessRepeats from './endless-repeats.mjs';
import iosStart from './ios-start.mjs';
import oneStart from './one-start.mjs';
import renamedPod from './renamed-pod.mjs';

/** Plugins add to what they are given. */
const plain = () => ({ name: '', slug: '' });

async function run<Data>(mod: Mod<Data> | undefined, modResults: NoInfer<Data>, projectRoot = '/') {
  const modRequest = {
    projectRoot,
    platformProjectRoot: projectRoot,
    platform: 'ios',
    modName: '',
    introspect: false,
  } as const;
  await mod?.({ ...plain(), modRequest, modResults, modRawConfig: plain() });
}

test.each([
  {
    plugin: endlessRepeats,
    library: 'react-native-notify-kit',
    source: 'ios/NotifeeCore/NotifeeCoreUtil.m',
    theirs: 'return YES;',
    ours: 'return [triggerDict[@"repeatInterval"] integerValue] > 1;',
    before: /isRollingTimestampTrigger:(?:(?!\n\}).)*$/s,
    after: /^\n\}\n/,
  },
  {
    plugin: renamedPod,
    library: 'jail-monkey',
    source: 'jail-monkey.podspec',
    theirs: '"React-Codegen"',
    ours: '"ReactCodegen"',
    before: /NEW_ARCH_ENABLED.*dependency $/s,
    after: /^\n/,
  },
])(
  '$library: one line is changed, once, and a library without it fails the build',
  async ({ plugin, library, source, theirs, ours, before, after }) => {
    const projectRoot = mkdtempSync(path.join(tmpdir(), 'library-'));
    onTestFinished(() => rmSync(projectRoot, { recursive: true }));
    const installed = createRequire(import.meta.url).resolve(`${library}/package.json`);
    const copy = path.join(projectRoot, 'node_modules', library);
    const file = path.join(copy, source);
    mkdirSync(path.dirname(file), { recursive: true });
    writeFileSync(path.join(copy, 'package.json'), '{}');
    const original = readFileSync(path.join(path.dirname(installed), source), 'utf8');
    writeFileSync(file, original.replace(ours, theirs));

    const { mods }: ExportedConfig = plugin(plain());
    const prebuild = () => run(mods?.ios?.dangerous, undefined, projectRoot);
    await prebuild();
    await prebuild();
    const changed = readFileSync(file, 'utf8');
    expect(changed).not.toContain(theirs);
    const [start, end, ...others] = changed.split(ours);
    expect(start).toMatch(before);
    expect(end).toMatch(after);
    expect(others).toEqual([]);

    writeFileSync(file, 'return NO;');
    await expect(prebuild()).rejects.toThrow(file);
  },
);

const start: ExportedConfig = iosStart(plain());
const { mods }: ExportedConfig = oneStart(androidKey(plain(), {}));

test.each([
  [
    'AppDelegate.swift',
    (path: string) => run(start.mods?.ios?.appDelegate, { path, contents: '', language: 'swift' }),
  ],
  [
    'MainActivity.kt',
    (path: string) => run(mods?.android?.mainActivity, { path, contents: '', language: 'kt' }),
  ],
  [
    'build.gradle',
    (path: string) =>
      run(mods?.android?.appBuildGradle, { path, contents: '', language: 'groovy' }),
  ],
])('a new %s that no plugin knows is named', async (file, prebuild) => {
  await expect(prebuild(file)).rejects.toThrow(file);
});
