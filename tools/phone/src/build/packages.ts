import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';

import type { System } from './types';

const application = path.join(import.meta.dirname, '../../../../packages/apps/ql-app');
const { resolve } = createRequire(path.join(application, 'package.json'));
const folderOf = (name: string) => path.dirname(resolve(`${name}/package.json`));

export const read = (file: string) => readFileSync(file, 'utf8');

/** All files of a package, without copies and without packages within it. */
export const filesOf = (name: string): string[] =>
  readdirSync(folderOf(name), { recursive: true, encoding: 'utf8' })
    .filter((file) => !/(^|\/)(node_modules|__tests__|lib|dist|types_generated)\//.test(file))
    .map((file) => path.join(folderOf(name), file));

function ask<T>(question: string, system: System): T {
  const script = path.join(folderOf('expo-modules-autolinking'), 'bin/expo-modules-autolinking.js');
  const options = [script, question, '--platform', system, '--json'];
  return JSON.parse(execFileSync('node', options, { cwd: application, encoding: 'utf8' }));
}

export function linkedPackages(system: System): string[] {
  const { dependencies } = ask<{ dependencies: object }>('react-native-config', system);
  return ['react-native', ...Object.keys(dependencies).filter((name) => name !== 'expo')];
}

interface ExpoPackage {
  readonly packageName: string;
  readonly modules?: readonly { readonly class: string }[];
  readonly projects?: readonly { readonly modules: readonly { readonly classifier: string }[] }[];
}

/** The files that define Expo's modules, with the names of their classes. */
export function expoModules(system: System): { file: string; className: string }[] {
  const { modules } = ask<{ modules: readonly ExpoPackage[] }>('resolve', system);
  return modules.flatMap(({ packageName, modules: swift = [], projects = [] }) => {
    const kotlin = projects.flatMap((project) => project.modules);
    const names = [
      ...swift.map((module) => `${module.class}.swift`),
      ...kotlin.map(({ classifier }) => `${classifier.split('.').at(-1)}.kt`),
    ];
    const files = names.length ? filesOf(packageName) : [];
    return names.map((name) => {
      const file = files.find((candidate) => path.basename(candidate) === name);
      if (!file) throw new Error(`${packageName} has no ${name}`);
      return { file, className: path.parse(name).name };
    });
  });
}
