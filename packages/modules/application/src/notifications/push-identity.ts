import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { BaseExtendableError } from '@ql/core/errors';
import { delayAsync } from '@ql/core/timing';
import { push, type PushResult } from '@ql/platform/push';

const POLL_IN_MS = 100;

export class OneSignalUpdateError extends BaseExtendableError {
  override name = 'OneSignalUpdateError';
  override reportError = true;

  constructor(message: string, result?: PushResult) {
    super(message, undefined, undefined, result && { oneSignalResults: { ...result } });
  }
}

export function initialiseOneSignal() {
  console.log('🚀 Initialising OneSignal');
  push.start(getGlobalContainer().get(COMMON_TYPES.VeskBuildConfiguration).oneSignal);
}

export async function deleteOneSignalExternalUserId() {
  const result = await push.setExternalUserId(undefined);
  if (!result.success) {
    throw new OneSignalUpdateError('Failed to delete external user id from OneSignal', result);
  }
}

const getTagNames = async () => Object.keys(await push.getTags());

/** Waits until the service has none any more. */
export async function deleteAllOneSignalTags(timeLimitInMs = 60_000) {
  const names = await getTagNames();
  if (names.length === 0) return;
  push.deleteTags(names);
  for (let waited = 0; waited < timeLimitInMs; waited += POLL_IN_MS) {
    await delayAsync(POLL_IN_MS);
    if ((await getTagNames()).length === 0) return;
  }
  throw new OneSignalUpdateError('Delete all OneSignal tags timed out');
}
