import { COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { ensureIsError, IllegalArgumentError } from '@ql/core/errors';
import { reportThrown } from '@ql/core/reporting';
import { delayAsync } from '@ql/core/timing';
import { closedOnFailure, databaseExists, openEngine } from '@ql/platform/database';

import { latestSchemaObjects, schemaConfigurations } from '../schema';
import { storePassword } from '../sign-in';
import type { Database } from './database';
import { encryptionKey, keepOwnKey, ownKey, toHex } from './encryption-key';
import { mendTables } from './mend-tables';
import { openAt, storedVersion, type Version } from './migration';
import { addSearchIndexes } from './search-indexes';

export const DATABASE_NAME = 'quenlow.db';

/** The engine takes 32 bytes as they are; 64 would be a pass phrase, derived slowly at each opening. */
const folded = (key: Uint8Array) =>
  key.subarray(0, 32).map((byte, index) => byte ^ (key[index + 32] ?? 0));

/** The phone's own key, or the shared one, which becomes its own once it has opened the database. */
async function findKey(isNewDatabase: boolean) {
  const { databaseEncrypted } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  if (!databaseEncrypted) return {};
  // It may never be readable again.
  const own = await ownKey().catch(ensureIsError);
  if (own instanceof Uint8Array) return { key: toHex(folded(own)) };
  const shared = await encryptionKey(isNewDatabase).catch((error: unknown) => {
    // What can't be read is not missing.
    throw own ?? error;
  });
  return { key: toHex(folded(shared)), unkept: shared };
}

/** The latest version is opened with the record classes. */
function withLatestClasses(versions: readonly Version[]): readonly Version[] {
  const latest = versions.length - 1;
  return versions.map((version) =>
    version.schemaVersion === latest ? { ...version, schema: latestSchemaObjects } : version,
  );
}

/** Opens the database, after moving an older one to the target version by version. */
export async function openStoredDatabase(
  target = schemaConfigurations.length - 1,
  path = DATABASE_NAME,
  configurations = schemaConfigurations,
): Promise<Database> {
  const latest = configurations.length - 1;
  if (target > latest) {
    throw new IllegalArgumentError(
      `The specified schema version ${target} must not be greater than the latest version ${latest}`,
    );
  }
  const isNew = !(await databaseExists(path));
  // iPhones keep it after the application has been removed.
  if (isNew) await storePassword(undefined);
  const { key, unkept } = await findKey(isNew);
  const versions = withLatestClasses(configurations);

  let sql = await openEngine(path, key, mendTables);
  const stored = closedOnFailure(sql, (engine) => {
    const version = storedVersion(engine);
    if (target >= version) return version;
    throw new IllegalArgumentError(
      `The specified schema version ${target} must not be lower than the current version ${version}`,
    );
  });
  if (unkept) await keepOwnKey(unkept).catch(reportThrown);
  const openVersion = (version: number) =>
    closedOnFailure(sql, (engine) => openAt(engine, versions, version));
  for (let version = stored; version !== -1 && version < target; version++) {
    console.warn(`Migrating from Realm schema version ${version} to ${version + 1}`);
    openVersion(version).close();
    sql = await openEngine(path, key, mendTables);
  }
  const database = openVersion(target);
  // A new file has nothing to search yet, not even tables.
  if (stored !== -1 && target === latest) addSearchIndexes(database, sql);
  return database;
}

export async function initialiseDatabase() {
  console.log('🚀 Initialising realm');
  const container = getGlobalContainer();
  if (container.isBound(CORE_TYPES.Database)) return;
  container.bind(CORE_TYPES.Database, await openStoredDatabase());
}

export async function waitForDatabase() {
  console.log('🚀 Waiting for realm');
  const container = getGlobalContainer();
  while (!container.isBound(CORE_TYPES.Database)) {
    await delayAsync(10);
  }
}
