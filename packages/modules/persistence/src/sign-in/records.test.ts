import { keyStore } from '@ql/platform/key-store';
import { expect, test } from 'vitest';

import { reopened } from '../testing';
import { readStoredCredentials, StoredCredentials, storePassword } from '.';

test('the password is in the key store alone; that of an earlier version is still read', async () => {
  const credentials = { username: 'zoe', password: 'secret' };
  expect(StoredCredentials.from(credentials).password).toBeNull();

  const old = await reopened((database) => database.create(StoredCredentials, credentials));
  expect(await readStoredCredentials(old)).toEqual(credentials);
  await storePassword('newer');
  expect(await readStoredCredentials(old)).toEqual({ username: 'zoe', password: 'newer' });
  expect(await keyStore.get('credentialsPassword')).toBe('newer');

  const database = await reopened((database) =>
    database.create(StoredCredentials, { username: 'zoe' }),
  );
  await storePassword(undefined);
  expect(await readStoredCredentials(database)).toEqual({ username: 'zoe' });
  expect(await readStoredCredentials(await reopened(() => {}))).toBeUndefined();
});
