import { keyStore } from '@ql/platform/key-store';
import { expect, test } from 'vitest';

import { reopened } from '../testing';
import { readStoredCredentials, RealmCredentials, storePassword } from '.';

test('the password is in the key store alone; that of an earlier version is still read', async () => {
  const credentials = { username: 'zoe', password: 'secret' };
  expect(RealmCredentials.createUnmanagedObject(credentials).password).toBeNull();

  const old = await reopened((realm) => realm.create(RealmCredentials, credentials));
  expect(await readStoredCredentials(old)).toEqual(credentials);
  await storePassword('newer');
  expect(await readStoredCredentials(old)).toEqual({ username: 'zoe', password: 'newer' });
  expect(await keyStore.get('credentialsPassword')).toBe('newer');

  const realm = await reopened((realm) => realm.create(RealmCredentials, { username: 'zoe' }));
  await storePassword(undefined);
  expect(await readStoredCredentials(realm)).toEqual({ username: 'zoe' });
  expect(await readStoredCredentials(await reopened(() => {}))).toBeUndefined();
});
