import { COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { IllegalArgumentError } from '@ql/core/errors';
import { delayAsync } from '@ql/core/timing';
import { openEngine } from '@ql/platform/database';

import { latestSchemaObjects, schemaConfigurations } from '../schema';
import type { Database } from './database';
import { encryptionKey, toHex } from './encryption-key';
import { openAt, storedVersion, type Version } from './migration';

export const DATABASE_NAME = 'quenlow.db';

/** The engine takes 32 bytes as they are; 64 would be a pass phrase, derived slowly at each opening. */
const folded = (key: Uint8Array) =>
  key.subarray(0, 32).map((byte, index) => byte ^ (key[index + 32] ?? 0));

async function getEncryptionKey() {
  const { databaseEncrypted } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  return databaseEncrypted ? toHex(folded(await encryptionKey())) : undefined;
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
  const key = await getEncryptionKey();
  const versions = withLatestClasses(configurations);
  let sql = await openEngine(path, key);
  try {
    const stored = storedVersion(sql);
    if (target < stored) {
      throw new IllegalArgumentError(
        `The specified schema version ${target} must not be lower than the current version ${stored}`,
      );
    }
    for (let version = stored; version !== -1 && version < target; version++) {
      console.warn(`Migrating from Realm schema version ${version} to ${version + 1}`);
      openAt(sql, versions, version).close();
      sql = await openEngine(path, key);
    }
    return openAt(sql, versions, target);
  } catch (error) {
    sql.close();
    throw error;
  }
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
