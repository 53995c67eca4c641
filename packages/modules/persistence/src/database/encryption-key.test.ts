import { keyStore } from '@ql/platform/key-store';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { EncryptionKeyError, encryptionKey, SecureStorageAccessError } from './encryption-key';

beforeEach(() => void vi.spyOn(console, 'log').mockReturnValue());

afterEach(async () => {
  vi.restoreAllMocks();
  for (const name of await keyStore.list()) await keyStore.delete(name);
});

test('a key is made once, and read from then on', async () => {
  await keyStore.set('realmKey2', '');
  const key = await encryptionKey(true);
  expect(key).toHaveLength(64);
  expect(await keyStore.get('realmKey2')).toMatch(/^[0-9a-f]{128}$/);
  expect(await encryptionKey(true)).toEqual(key);
});

test('a key of an earlier release is converted', async () => {
  await keyStore.set('realmKey', JSON.stringify([-1, 256, 200, ...Array(61).fill(7)]));
  await keyStore.set('fixAppliedForQLAPP950', 'true');
  expect([...(await encryptionKey(true))]).toEqual([255, 0, 200, ...Array(61).fill(7)]);
  expect(await keyStore.list()).toEqual(['realmKey2']);
});

const sevens = (count: number) => JSON.stringify(Array(count).fill(7));

test.each([
  ['{"secret":7}', 'not an array, was object'],
  ['null', 'not an array, was object'],
  [sevens(63), 'array had length of 63 instead of the expected 64'],
  [sevens(64).replace('7', '1.5'), 'non integers in array'],
  ['secret', 'not JSON'],
])('the old key %.12s is refused and stays', async (text, problem) => {
  await keyStore.set('realmKey', text);
  await expect(encryptionKey(true)).rejects.toMatchObject({
    message: `Unexpected old encryption key format - ${problem}`,
  });
  expect(await keyStore.list()).toEqual(['realmKey']);
});

test('a key that does not read back is deleted, so that the old one is tried again', async () => {
  await keyStore.set('realmKey', sevens(64));
  const get = vi.spyOn(keyStore, 'get');
  get.mockResolvedValueOnce(undefined).mockResolvedValueOnce(sevens(64)).mockResolvedValueOnce('7');
  await expect(encryptionKey(true)).rejects.toThrow(EncryptionKeyError);
  expect(await keyStore.list()).toEqual(['realmKey']);
  expect([...(await encryptionKey(true))]).toEqual(Array(64).fill(7));
});

test('a key store that fails is named with the item, not with its value', async () => {
  vi.spyOn(keyStore, 'get').mockRejectedValue(new Error('locked'));
  const error = await encryptionKey(true).catch((reason: unknown) => reason);
  expect(error).toBeInstanceOf(SecureStorageAccessError);
  expect(error).toMatchObject({
    message: 'Could not retrieve item from secure storage',
    cause: new Error('locked'),
    extraData: { keyTryingToRetrieve: 'realmKey2' },
  });
});
