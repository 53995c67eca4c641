// Writes down the licences of all software that goes into the application. Run it after changing dependencies.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { build } from 'vite';

import { nativeLicences } from './native-libraries.mjs';

const root = path.join(import.meta.dirname, '..');
const list = path.join(root, 'packages/modules/frontend/src/account/legal/licences.json');
const FONT = 'node_modules/@expo-google-fonts/dm-sans/LICENSE_FONT';
const DATABASE = 'node_modules/expo-sqlite/vendor/sqlcipher/sqlite3.c';

const read = (...file) => readFileSync(path.join(root, ...file), 'utf8').replaceAll('\r', '');

/** The folders of the packages of which some file is in a bundle. */
async function bundledPackages() {
  const application = path.join(root, 'packages/apps/ql-app');
  const output = mkdtempSync(path.join(tmpdir(), 'licences-'));
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  const options = ['--source-maps', '--no-bytecode', '--no-minify', '--output-dir', output];
  execFileSync('npx', ['expo', 'export', ...platforms, ...options], {
    cwd: application,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: 'inherit',
  });
  await build({ root: application, build: { outDir: path.join(output, 'web'), sourcemap: true } });
  const files = readdirSync(output, { recursive: true })
    .filter((name) => name.endsWith('.map'))
    .flatMap((name) => {
      const map = path.join(output, name);
      const { sources } = JSON.parse(readFileSync(map, 'utf8'));
      // Expo's begin at the root of the project, Vite's at the map.
      return sources.map((source) =>
        source.startsWith('/')
          ? source
          : path.relative(root, path.resolve(path.dirname(map), source)),
      );
    });
  rmSync(output, { recursive: true });
  const folders = files.flatMap(
    (file) => /^\/?(.*node_modules\/(?:@[^/]+\/)?[^/]+)\//.exec(file)?.[1] ?? [],
  );
  return [...new Set(folders)].toSorted();
}

function licenceOf(folder) {
  const { license, repository } = JSON.parse(read(folder, 'package.json'));
  const file = readdirSync(path.join(root, folder)).find((name) =>
    /^licen[cs]e(\.|-|$)/i.test(name),
  );
  return file
    ? read(folder, file)
    : `Licence: ${license}\n\n${repository.url.replace(/^git\+/, '')}`;
}

/** Their lines are broken for wide screens. What follows a short line stands on its own. */
const joinLines = (text) =>
  text
    .trim()
    .replaceAll(/^[ \t]+|[ \t]+$/gm, '')
    .replaceAll(/(?<=[^\n-]{45})\n(?!Copyright)(?=[a-z"(])/gi, ' ')
    .replaceAll(/\n{3,}/g, '\n\n');

const namesByLicence = new Map();
for (const folder of await bundledPackages()) {
  const licence = licenceOf(folder);
  const names = namesByLicence.get(licence) ?? new Set();
  namesByLicence.set(licence, names.add(folder.replace(/.*node_modules\//, '')));
}
const texts = [...namesByLicence].map(
  ([licence, names]) => `${[...names].join(', ')}\n\n${licence}`,
);
const [, database] = /\/\*\n(\*\* SQLCipher\n[^]*?)\*\//.exec(read(DATABASE));
texts.push(...nativeLicences(), database.replaceAll(/^\*\* ?/gm, ''), read(FONT));
writeFileSync(list, `${JSON.stringify(texts.map(joinLines), undefined, 2)}\n`);
