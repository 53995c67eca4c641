import { openEngine } from '@ql/platform/database';
import { expect, test } from 'vitest';

import { openAt } from '../database';
import { latestSchemaObjects, noOpMigrationFunction, schemaConfigurations } from '.';

test('every version has its types and fields', () => {
  const types = schemaConfigurations.map(({ schema }) => schema.length);
  expect(types.join(' ')).toBe(
    '13 12 13 32 40 42 42 42 43 44 44 45 46 47 48 49 53 53 56 66 67 67 69 69 70 72 72 73 73 73 73 74 74 75 77 77 77 77 83 83 92 92 93',
  );
  const fields = schemaConfigurations.map(({ schema }) =>
    schema.flatMap((type) =>
      Object.keys('schema' in type ? type.schema.properties : type.properties),
    ),
  );
  const counts = [0, 3, 19, 37, 42].map((version) => fields[version]?.length);
  expect(counts).toEqual([54, 129, 315, 363, 415]);
  expect(latestSchemaObjects).toHaveLength(91);
});

test('a file of the first version reaches the latest one with its objects', async () => {
  const sql = await openEngine('chain');
  const versions = schemaConfigurations.map((version) => ({
    ...version,
    migration: noOpMigrationFunction,
  }));
  const first = openAt(sql, versions, 0);
  const joint = { jointCategory: 'KNEE', swollen: true, tender: false };
  const clinic = { id: 'c', name: 'Clinic', address: ['1 High Street', 'Leeds'], logo: '' };
  first.write(() => {
    first.create('RealmFlare', {
      id: 'f',
      startedAt: 's',
      reportedAt: 'r',
      affectedJoints: [joint],
    });
    first.create('RealmUser', { id: 'u', preferredName: 'Zoë', patient: { id: 'p', clinic } });
  });
  for (const { schemaVersion } of versions) openAt(sql, versions, schemaVersion);
  const latest = openAt(sql, versions, 42);
  expect(latest.object('RealmFlare', 'f')).toMatchObject({
    startedAt: 's',
    affectedJoints: [joint],
  });
  expect(latest.objects('RealmUser')).toMatchObject([
    { preferredName: 'Zoë', personName: '', carers: [], patient: { personId: '', clinic } },
  ]);
});
