import { expect, test } from 'vitest';

import { readSingleRow, replaceSingleRow } from '../records';
import { reopened } from '../testing';
import { RealmProductOptions } from '.';

test('what the installation has once is replaced, and two of it are noticed', async () => {
  const row = (json: string) => ({ json });
  const realm = await reopened((realm) => {
    replaceSingleRow(realm, RealmProductOptions, row('{"goals":false}'));
    replaceSingleRow(realm, RealmProductOptions, row('{"goals":true}'));
  });
  expect(readSingleRow(realm, RealmProductOptions)?.toDomainObject()).toEqual({ goals: true });
  realm.write(() => realm.create(RealmProductOptions, row('{}')));
  expect(() => readSingleRow(realm, RealmProductOptions)).toThrow(
    "Expected 0 or 1 RealmProductOptions's and found 2",
  );
});
