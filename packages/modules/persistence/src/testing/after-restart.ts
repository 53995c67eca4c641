import { openEngine } from '@ql/platform/database';
import { random } from '@ql/platform/random';

import type { Database } from '../database/database';
import { openAt } from '../database/migration';
import { latestRealmSchemaObjects } from '../schema/latest-objects';
import type { ContextArguments, RecordType } from '../records';

// For tests: what a database holds after the application was started anew.

export async function reopened(write: (realm: Database) => void): Promise<Database> {
  const name = random.uuid();
  const version = { schemaVersion: 0, schema: latestRealmSchemaObjects };
  const open = async () => openAt(await openEngine(name), [version], 0);
  const realm = await open();
  realm.write(() => write(realm));
  realm.close();
  return open();
}

export async function afterRestart<Domain, Stored extends object, Context>(
  type: RecordType<Domain, Stored, Context>,
  value: Domain,
  ...context: ContextArguments<Context>
) {
  const stored = type.createUnmanagedObject(value);
  const realm = await reopened((realm) => realm.create(type, stored, 'update'));
  return realm.objects(type).map((row) => row.toDomainObject(...context))[0];
}
