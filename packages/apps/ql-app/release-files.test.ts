import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import type { MedicinalProductDataItem } from '@ql/domain/medication';
import { throwIfUndefined } from '@ql/core/errors';
import { afterAll, expect, test } from 'vitest';

import { applicationId, buildNumber, firebaseFiles, readReleaseFile } from './release-files.mjs';
import sampleOperator from './src/legal/operator.json';
import { products } from './src/medicines/sample';

const folder = mkdtempSync(path.join(tmpdir(), 'release-'));
afterAll(() => rmSync(folder, { recursive: true }));

function read(key: string, content: unknown) {
  const file = path.join(folder, 'content.json');
  writeFileSync(file, JSON.stringify(content));
  return readReleaseFile(key, { [key]: file });
}

const list = products({ sourceId: 'dmd', sourceVersion: '20190516' });
const [first, ...others] = list.map((product) => throwIfUndefined(product));
const changed = (change: Partial<MedicinalProductDataItem>) => [...others, { ...first, ...change }];
const identity = (change: Partial<MedicinalProductDataItem['identity']>) =>
  changed({ identity: { ...throwIfUndefined(first).identity, ...change } });

test('a release takes a whole list of medicines', () => {
  expect(read('MEDICINES_FILE', list)).toHaveLength(6000);
});

test.each<[string, readonly unknown[]]>([
  ['fewer than 5000', list.slice(1001)],
  ['is of "sample", "20190516"', identity({ sourceId: 'sample' })],
  ['is of "dmd", "20190517"', identity({ sourceVersion: '20190517' })],
  ['the malformed identifier "1"', identity({ identifier: '1' })],
  ['the identifier of another product', [...list, first]],
  ['the unknown form "Broth"', changed({ form: 'Broth' })],
  ['the unknown route "By post"', changed({ routes: ['Oral', 'By post'] })],
])('a list is refused: %s', (problem, content) => {
  expect(() => read('MEDICINES_FILE', content)).toThrow(problem);
});

test('the samples are in no release, and keep apart from it', () => {
  expect(() => read('OPERATOR_FILE', sampleOperator)).toThrow('invented');
  const debugKey = {
    keystore: 'a',
    keystorePassword: 'b',
    alias: 'androiddebugkey',
    password: 'c',
  };
  expect(() => read('ANDROID_KEY_FILE', debugKey)).toThrow('everybody has');
  expect(() => read('ANDROID_KEY_FILE', { alias: 'release' })).toThrow('no "keystore"');
  for (const environment of [{}, { MEDICINES_FILE: 'sample' }]) {
    expect(() => readReleaseFile('MEDICINES_FILE', environment)).toThrow('must name a file');
  }
  const sample = { MEDICINES_FILE: 'sample', DEVELOPMENT_TOOLS_ENABLED: 'true' };
  expect(readReleaseFile('MEDICINES_FILE', sample)).toBeUndefined();
  expect(applicationId('org.example', sample)).toBe('org.example.sample');
  expect(applicationId('org.example', { MEDICINES_FILE: 'list.json' })).toBe('org.example');
});

test('a folder for Firebase has both files, and knows the application', () => {
  const environment = { FIREBASE_FOLDER: folder };
  const client = { client_info: { android_client_info: { package_name: 'org.example.quenlow' } } };
  writeFileSync(path.join(folder, 'google-services.json'), JSON.stringify({ client: [client] }));
  expect(() => firebaseFiles(environment)).toThrow(/^FIREBASE_FOLDER: .*GoogleService-Info.plist/);
  writeFileSync(path.join(folder, 'GoogleService-Info.plist'), '');
  expect(firebaseFiles(environment)?.android).toContain(folder);
  const sample = { ...environment, MEDICINES_FILE: 'sample' };
  expect(() => firebaseFiles(sample)).toThrow(/^FIREBASE_FOLDER: .* org.example.quenlow.sample$/);
});

test('a release has a number of its own', () => {
  expect(buildNumber({ BUILD_NUMBER: '12' })).toBe('12');
  expect(buildNumber({ DEVELOPMENT_TOOLS_ENABLED: 'true' })).toBe('1');
  for (const environment of [{}, { BUILD_NUMBER: '1.2' }, { BUILD_NUMBER: '0' }]) {
    expect(() => buildNumber(environment)).toThrow('BUILD_NUMBER must be');
  }
});
