import { nothingAssigned } from '@ql/domain/products';
import { expect, test } from 'vitest';

import { readSingleRow, replaceSingleRow } from '../records';
import { reopened } from '../testing';
import { StoredProductOptions } from '.';

test('what the installation has once is replaced, and two of it are noticed', async () => {
  const row = (json: string) => ({ json });
  const database = await reopened((database) => {
    replaceSingleRow(database, StoredProductOptions, row('{"goals":false}'));
    replaceSingleRow(database, StoredProductOptions, row('{"goals":true}'));
  });
  // Whatever an earlier version didn't know is not assigned.
  expect(readSingleRow(database, StoredProductOptions)?.toDomainObject()).toEqual({
    ...nothingAssigned,
    goals: true,
  });
  database.write(() => database.create(StoredProductOptions, row('{}')));
  expect(() => readSingleRow(database, StoredProductOptions)).toThrow(
    "Expected 0 or 1 RealmProductOptions's and found 2",
  );
});
