import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, CORE_TYPES, setGlobalContainer } from '@ql/core/container';
import { openStoredDatabase } from '@ql/persistence/database';
import { StoredNewProduct } from '@ql/persistence/products';
import { appState } from '@ql/platform/app-state/memory';
import { deleteDatabase } from '@ql/platform/database';
import { files } from '@ql/platform/files';
import { keyStore } from '@ql/platform/key-store';
import { notifications } from '@ql/platform/notifications/memory';
import { push } from '@ql/platform/push/memory';
import { beforeEach, expect, test, vi } from 'vitest';

import { deleteAllData } from '.';

vi.mock(import('@ql/platform/database'), { spy: true });

async function start() {
  const container = new Container();
  const configuration = { ...getBuildConfiguration(), databaseEncrypted: true };
  container.bind(COMMON_TYPES.BuildConfiguration, configuration);
  setGlobalContainer(container);
  const database = await openStoredDatabase();
  container.bind(CORE_TYPES.Database, database);
  return database;
}

/** What the next start finds. */
async function storedProducts() {
  const database = await start();
  return database.objects(StoredNewProduct).length;
}

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const database = await start();
  database.write(() => database.create(StoredNewProduct, { productId: 'p' }, 'update'));
  await files.writeText(`${files.documents}/content/article.html`, 'Text');
  push.addTags({ 'CLINIC::id': 'c' });
});

const never = new Promise<never>(() => {});

test.each([
  ['push', 1, () => vi.spyOn(push, 'getTags').mockReturnValue(never)],
  ['reminders', 1, () => vi.spyOn(notifications, 'clear').mockReturnValue(never)],
  ['the wait for them', 1, () => vi.spyOn(notifications, 'scheduled').mockReturnValue(never)],
  ['files', 0, () => vi.spyOn(files, 'list').mockReturnValue(never)],
  ['secrets', 0, () => vi.spyOn(keyStore, 'delete').mockReturnValue(never)],
])('after an end at %s the next start opens, with %i products', async (_, products, end) => {
  const step = end();
  void deleteAllData();
  await vi.advanceTimersByTimeAsync(3000);
  expect(step).toHaveBeenCalled();
  step.mockRestore();
  expect(await storedProducts()).toBe(products);
});

test('a whole wipe leaves a fresh installation, and ends the application', async () => {
  const done = deleteAllData();
  await vi.advanceTimersByTimeAsync(3000);
  await done;
  expect(await keyStore.list()).toEqual([]);
  expect(await files.list(files.documents)).toEqual([]);
  expect(push.tags.size).toBe(0);
  expect(appState.hasEnded).toBe(true);
  expect(await storedProducts()).toBe(0);
});

test('a database that stays keeps its key', async () => {
  vi.mocked(deleteDatabase).mockRejectedValueOnce(new Error('In use'));
  const wipe = expect(deleteAllData()).rejects.toThrow('In use');
  await vi.advanceTimersByTimeAsync(3000);
  await wipe;
  expect(await storedProducts()).toBe(1);
});
