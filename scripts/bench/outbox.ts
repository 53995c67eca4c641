import { waitingRows } from '@ql/application/outbox';
import { Clock } from '@ql/core/dates';
import { SyncItemType } from '@ql/domain/outbox';
import { openAt } from '@ql/persistence/database';
import { recordForPlatform } from '@ql/persistence/outbox';
import { latestSchemaObjects } from '@ql/persistence/schema';
import { openEngine } from '@ql/platform/database';

import type { Benchmarks } from '../bench';

/** Looks a hundred times for the head, and for rows that have come since the last look. */
async function lookingAt(count: number) {
  const version = { schemaVersion: 0, schema: latestSchemaObjects };
  const database = openAt(await openEngine(`${count} waiting`), [version], 0);
  recordForPlatform(database, Clock.systemUTC(), (queue) => {
    for (let id = 1; id <= count; id++) queue(SyncItemType.Flare, `${id}`);
  });
  return () => {
    for (let look = 0; look < 100; look++) {
      waitingRows(database, 0, 1);
      waitingRows(database, count + 1);
    }
  };
}

export const benchmarks: Benchmarks = {
  'looking at an outbox in which 2,000 rows wait': {
    against: 'one with 20',
    atMost: 2,
    prepare: async () => ({ measured: await lookingAt(2000), baseline: await lookingAt(20) }),
  },
};
