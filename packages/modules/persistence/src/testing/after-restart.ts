import { openEngine } from '@ql/platform/database';
import { random } from '@ql/platform/random';

import type { Database } from '../database/database';
import { openAt } from '../database/migration';
import { latestSchemaObjects } from '../schema/latest-objects';
import type { ContextArguments, RecordType } from '../records';

// For tests: what a database holds after the application was started anew.

export async function reopened(write: (database: Database) => void): Promise<Database> {
  const name = random.uuid();
  const version = { schemaVersion: 0, schema: latestSchemaObjects };
  const open = async () => openAt(await openEngine(name), [version], 0);
  const database = await open();
  database.write(() => write(database));
  database.close();
  return open();
}

export async function afterRestart<Domain, Stored extends object, Context>(
  type: RecordType<Domain, Stored, Context>,
  value: Domain,
  ...context: ContextArguments<Context>
) {
  const stored = type.from(value);
  const database = await reopened((database) => database.create(type, stored, 'update'));
  return database.objects(type).map((row) => row.toDomainObject(...context))[0];
}
