import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, CORE_TYPES, setGlobalContainer } from '@ql/core/container';
import { keyStore } from '@ql/platform/key-store';
import { random } from '@ql/platform/random';
import { beforeEach, expect, test, vi } from 'vitest';

import { latestSchemaObjects, schemaConfigurations } from '../schema';
import { MissingKeyError, SecureStorageAccessError } from './encryption-key';
import { initialiseDatabase, openStoredDatabase, waitForDatabase, type MigrationFunction } from '.';

const latest = schemaConfigurations.length - 1;
const product = { productId: 'p' };
const warn = vi.spyOn(console, 'warn').mockReturnValue();
const log = vi.spyOn(console, 'log').mockReturnValue();
const get = vi.spyOn(keyStore, 'get');
let path = '';

function bindConfiguration(databaseEncrypted: boolean): Container {
  const container = new Container();
  const configuration = { ...getBuildConfiguration(), databaseEncrypted };
  container.bind(COMMON_TYPES.BuildConfiguration, configuration);
  setGlobalContainer(container);
  return container;
}

async function makeFile(version?: number) {
  const database = await openStoredDatabase(version, path);
  database.write(() => database.create('RealmNewProduct', product));
  database.close();
}

beforeEach(() => {
  path = random.uuid();
  bindConfiguration(true);
  warn.mockClear();
  get.mockClear();
});

test('a new file has the latest version at once, and opens again', async () => {
  await makeFile();
  const database = await openStoredDatabase(undefined, path);
  expect(database.objects('RealmNewProduct')).toEqual([product]);
  expect(warn).not.toHaveBeenCalled();
});

test('an older file goes up version by version, and after a failure from where it was', async () => {
  await makeFile(39);
  const fail = () => {
    throw new Error('no battery');
  };
  const failing = schemaConfigurations.map((version, index) =>
    index === 41 ? { ...version, migration: fail } : version,
  );
  await expect(openStoredDatabase(42, path, failing)).rejects.toThrow('no battery');
  const database = await openStoredDatabase(42, path);
  expect(database.objects('RealmNewProduct')).toEqual([product]);
  expect(warn.mock.calls.flat()).toEqual([
    'Migrating from Realm schema version 39 to 40',
    'Migrating from Realm schema version 40 to 41',
    'Migrating from Realm schema version 41 to 42',
    'Migrating from Realm schema version 40 to 41',
    'Migrating from Realm schema version 41 to 42',
  ]);
});

test('a later version can read types without a record class, which a new file never held', async () => {
  await makeFile();
  const read = vi.fn<MigrationFunction>((old) => [
    old.objects('RealmMedicinalProductUnit'),
    old.objects('RealmMedicationAdministrationWithPotentiallyBadRecordedAt'),
  ]);
  const next = { schemaVersion: latest + 1, schema: latestSchemaObjects, migration: read };
  await openStoredDatabase(latest + 1, path, [...schemaConfigurations, next]);
  expect(read).toHaveReturnedWith([[], []]);
});

test('a version that is unknown or older than the file is refused', async () => {
  await makeFile();
  await expect(openStoredDatabase(latest - 1, path)).rejects.toThrow(
    `The specified schema version ${latest - 1} must not be lower than the current version ${latest}`,
  );
  await expect(openStoredDatabase(latest + 1, path)).rejects.toThrow(
    `The specified schema version ${latest + 1} must not be greater than the latest version ${latest}`,
  );
});

test('a wrong key opens nothing, harms nothing and is told to nobody', async () => {
  await makeFile();
  const key = (await keyStore.get('realmKey2')) ?? '';
  const wrongKey = 'ab'.repeat(32) + 'cd'.repeat(32);
  await keyStore.set('realmKey2', wrongKey);
  await keyStore.delete('ownDatabaseKey');
  const opening = openStoredDatabase(undefined, path);
  await expect(opening).rejects.toThrow('file is not a database');
  const texts = [await opening.catch(String), warn.mock.calls, log.mock.calls];
  expect(JSON.stringify(texts)).not.toMatch(/abab|cdcd|6666/);
  await keyStore.set('realmKey2', key);
  expect((await openStoredDatabase(undefined, path)).objects('RealmNewProduct')).toEqual([product]);
});

test('a key that is missing is not replaced: it may still come', async () => {
  await makeFile();
  const key = (await keyStore.get('realmKey2')) ?? '';
  await keyStore.delete('realmKey2');
  await keyStore.delete('ownDatabaseKey');
  for (let start = 0; start < 2; start++) {
    await expect(openStoredDatabase(undefined, path)).rejects.toThrow(MissingKeyError);
  }
  expect(await keyStore.list()).toEqual([]);
  await keyStore.set('realmKey2', key);
  expect((await openStoredDatabase(undefined, path)).objects('RealmNewProduct')).toEqual([product]);
});

// Reading an item can spoil it on Android.
const spoilt = () => Promise.reject(new Error('Decryption failed'));
const missing = async () => undefined;

test('a key that can not be read gives way to the shared one, and is stored anew', async () => {
  await makeFile();
  const key = await keyStore.get('realmKey2');
  await keyStore.set('ownDatabaseKey', 'spoilt');
  get.mockImplementationOnce(spoilt);
  expect((await openStoredDatabase(undefined, path)).objects('RealmNewProduct')).toEqual([product]);
  expect(await keyStore.get('ownDatabaseKey')).toBe(key);
});

test.each([
  ['neither key can be read', [spoilt, spoilt]],
  ['one can not be read, and the others are missing', [spoilt, missing, missing]],
  ['the shared one can not be read, and there is no other', [missing, spoilt]],
])('no key is said to be missing, or made, while %s', async (_, answers) => {
  await makeFile();
  const set = vi.spyOn(keyStore, 'set');
  for (const answer of answers) get.mockImplementationOnce(answer);
  await expect(openStoredDatabase(undefined, path)).rejects.toThrow(SecureStorageAccessError);
  expect(set).not.toHaveBeenCalled();
  set.mockRestore();
});

test('a new installation forgets the password of an earlier one, and keeps its key', async () => {
  await makeFile();
  const key = await keyStore.get('realmKey2');
  await keyStore.set('credentialsPassword', 'sesame');
  await openStoredDatabase(undefined, path);
  expect(await keyStore.get('credentialsPassword')).toBe('sesame');
  await openStoredDatabase(undefined, random.uuid());
  expect(await keyStore.get('credentialsPassword')).toBeUndefined();
  expect(await keyStore.get('realmKey2')).toBe(key);
});

test("a key that the patient's other phone has replaced locks nobody out", async () => {
  await makeFile();
  await keyStore.set('realmKey2', 'ab'.repeat(64));
  expect((await openStoredDatabase(undefined, path)).objects('RealmNewProduct')).toEqual([product]);
});

test('the database is bound once; without encryption it asks for no key', async () => {
  const container = bindConfiguration(false);
  const waiting = waitForDatabase();
  await initialiseDatabase();
  await waiting;
  const database = container.get(CORE_TYPES.Database);
  await initialiseDatabase();
  expect(container.get(CORE_TYPES.Database)).toBe(database);
  expect(get).not.toHaveBeenCalled();
});
