import { expect, test } from 'vitest';

import { latestSchema, latestSchemaObjects, schemaConfigurations } from '.';

test('every version has its types and fields', () => {
  const types = schemaConfigurations.map(({ schema }) => schema.length);
  // How many types each version has: a new one adds its number at the end.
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
  expect(schemaConfigurations.at(-1)?.schema).toEqual(Object.values(latestSchema));
});
