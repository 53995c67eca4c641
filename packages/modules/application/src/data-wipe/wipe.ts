import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import { delayAsync } from '@ql/core/timing';
import { DATABASE_NAME } from '@ql/persistence/database';
import { analytics } from '@ql/platform/analytics';
import { appState } from '@ql/platform/app-state';
import { deleteDatabase } from '@ql/platform/database';
import { files } from '@ql/platform/files';
import { keyStore } from '@ql/platform/key-store';
import { notifications } from '@ql/platform/notifications';

import {
  deleteAllOneSignalTags,
  deleteOneSignalExternalUserId,
  OneSignalUpdateError,
} from '../notifications';

const PUSH_LIMIT_IN_MS = 15_000;

const warn = (problem: string) => (error: unknown) =>
  console.warn(`${problem}. Error: ${ensureIsError(error).message}`);

async function resetPush() {
  await deleteOneSignalExternalUserId().catch(warn('Failed to delete OneSignal external user id'));
  await deleteAllOneSignalTags(10_000).catch(warn('Failed to delete OneSignal tags'));
}

async function failAfter(timeLimitInMs: number) {
  await delayAsync(timeLimitInMs);
  throw new OneSignalUpdateError('Request to reset OneSignal user info timed out');
}

async function areNotificationsGone(): Promise<boolean> {
  try {
    if ((await notifications.scheduled()).length === 0) return true;
    console.warn('☠️ ✗ Still cleaning up notifications ✗ ☠️');
    await notifications.clear();
  } catch (error) {
    warn('Failed to clean up notifications')(error);
  }
  return false;
}

async function emptyFolder(path: string) {
  const folder = await files.find(path);
  if (!folder) {
    console.warn(`Cannot empty the folder ${path}, because it does not exist`);
    return;
  }
  if (!folder.isFolder) throw new IllegalStateError(`${path} is not a folder`);
  for (const { name } of await files.list(path)) {
    const entry = `${path}/${name}`;
    await files.delete(entry).catch(warn(`Cannot delete the file ${entry}`));
  }
}

export async function clearSecureStorage() {
  for (const name of await keyStore.list()) await keyStore.delete(name);
}

/**
 * Makes the installation a fresh one. The key of the database goes after the database: whenever this ends, the next
 * start can open what is left.
 */
export async function deleteAllData(endApplication = true) {
  await Promise.race([resetPush(), failAfter(PUSH_LIMIT_IN_MS)]).catch(
    warn('Failed to reset OneSignal user info'),
  );
  await notifications.clear().catch(warn('Failed to cancel notifications'));
  await analytics.reset().catch(warn('Failed to reset analytics'));
  do await delayAsync(1000);
  while (!(await areNotificationsGone()));

  getGlobalContainer().get(CORE_TYPES.Database).close();
  await deleteDatabase(DATABASE_NAME);
  for (const path of [files.documents, files.temporary, files.caches]) await emptyFolder(path);
  await clearSecureStorage();
  if (endApplication) await appState.end();
}
