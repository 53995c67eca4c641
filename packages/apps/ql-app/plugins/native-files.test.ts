import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import path from 'node:path';

import type { ExportedConfig, Mod } from 'expo/config-plugins';
import { expect, onTestFinished, test } from 'vitest';

import androidKey from './android-key.mjs';
import iosStart from './ios-start.mjs';
import oneStart from './one-start.mjs';
import reminders from './reminders.mjs';
import renamedPod from './renamed-pod.mjs';
import storedReminders from './stored-reminders.mjs';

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

const reminderCore = 'react-native-notify-kit/android/src/main/java/app/notifee/core';

test.each([
  [
    'react-native-notify-kit/ios/NotifeeCore/NotifeeCoreUtil.m',
    reminders,
    /isRollingTimestampTrigger:(?:(?!\n\}).)*"repeatInterval"\] integerValue\] > 1;\n\}\n/s,
  ],
  [
    'react-native-notify-kit/ios/NotifeeCore/NotifeeCore+UNUserNotificationCenter.m',
    reminders,
    /eventType = @2;\s+UIApplication (?:(?!completionHandler).)*endBackgroundTask:task\];/s,
  ],
  [
    `${reminderCore}/NotifeeAlarmManager.java`,
    reminders,
    /void displayScheduledNotification\((?:(?!\n {2}\}).)* next\);\s+\}\s+return (?:(?!;).)*catchingAsync\(\s+NotificationManager\.display/s,
  ],
  [
    `${reminderCore}/NotifeeAlarmManager.java`,
    reminders,
    /withTimeout\(\s+Futures\.nonCancellationPropagating\(future\),/,
  ],
  [
    `${reminderCore}/NotifeeAlarmManager.java`,
    reminders,
    /scheduleTimestampTriggerNotification\(\w+, trigger\);\s+long last (?:(?!return).)*\}\s+return Work/s,
  ],
  [
    `${reminderCore}/utility/ObjectUtils.java`,
    storedReminders,
    / bundleToParcel\([^]*\.writeBundle\([^]* parcelToBundle\([^]*\.readBundle\(/,
  ],
  [
    `${reminderCore}/NotificationManager.java`,
    storedReminders,
    /\{\s+try \{\s+Bundle triggerNotificationBundle [^}]*\} catch \(Throwable/,
  ],
  ['jail-monkey/jail-monkey.podspec', renamedPod, /NEW_ARCH_ENABLED.*dependency "ReactCodegen"\n/s],
])(
  '%s is changed once, and a library that has become another one fails the build',
  async (source, plugin, changed) => {
    const projectRoot = mkdtempSync(path.join(tmpdir(), 'library-'));
    onTestFinished(() => rmSync(projectRoot, { recursive: true }));
    const [library = ''] = source.split('/');
    const installed = createRequire(import.meta.url).resolve(`${library}/package.json`);
    const packages = path.join(projectRoot, 'node_modules');
    cpSync(path.dirname(installed), path.join(packages, library), { recursive: true });
    const file = path.join(packages, source);

    const { mods }: ExportedConfig = plugin(plain());
    const prebuild = () => run(mods?.ios?.dangerous, undefined, projectRoot);
    await prebuild();
    const text = readFileSync(file, 'utf8');
    expect(text.match(changed)).not.toBeNull();
    await run(mods?.android?.dangerous, undefined, projectRoot);
    expect(readFileSync(file, 'utf8')).toBe(text);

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
