import { openEngine } from '@ql/platform/database';
import { describe, test } from 'vitest';

import { databaseCases } from './cases';

describe.each([
  ['plain', undefined],
  ['encrypted', '5e'.repeat(32)],
])('%s', (form, key) => {
  test.each(Object.entries(databaseCases))('%s', (title, run) =>
    run(() => openEngine(`${form}: ${title}`, key)),
  );
});
