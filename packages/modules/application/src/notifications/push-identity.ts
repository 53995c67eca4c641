import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { BaseExtendableError } from '@ql/core/errors';
import { reportError, reportThrown } from '@ql/core/reporting';
import { delayAsync } from '@ql/core/timing';
import type { User } from '@ql/domain/people';
import { device } from '@ql/platform/device';
import { push, type PushResult } from '@ql/platform/push';
import { authenticationActions, loginSuccessActionTypes } from '@ql/state/sign-in';
import { userSelector } from '@ql/state/user';
import { call, delay, select, takeLatest, type SagaGenerator } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { oneSignalNotificationOpenedHandler } from './events';

const POLL_IN_MS = 100;
const MOST_ATTEMPTS = 10;
const WAIT_BETWEEN_ATTEMPTS_MS = 30_000;

export class OneSignalUpdateError extends BaseExtendableError {
  override name = 'OneSignalUpdateError';
  override reportError = true;

  constructor(message: string, result?: PushResult) {
    super(message, undefined, undefined, result && { oneSignalResults: { ...result } });
  }
}

export class OneSignalIdentityVerificationHashMissing extends BaseExtendableError {
  override name = 'OneSignalIdentityVerificationHashMissing';
  override reportError = true;
}

async function setInstallationId() {
  const id = await device.installationId();
  if (id) push.addTags({ 'DEVICE::installationId': id });
}

export function initialiseOneSignal() {
  console.log('🚀 Initialising OneSignal');
  push.start(getGlobalContainer().get(COMMON_TYPES.BuildConfiguration).oneSignal);
  push.onOpened(oneSignalNotificationOpenedHandler);
  setInstallationId().catch(reportThrown);
}

async function setOneSignalExternalUserId(id: string, hash: string | undefined) {
  const result = await push.setExternalUserId(id, hash);
  if (result.success) return;
  throw new OneSignalUpdateError('Failed to set external user id with OneSignal', result);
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

function tagWithClinic({ patient: { clinic } }: User) {
  try {
    push.addTags({ 'CLINIC::id': clinic.id, 'CLINIC::domain': clinic.domain });
  } catch (error) {
    reportThrown(error);
  }
}

function* bindUserToOneSignal(user: User, isVerified: boolean): SagaGenerator<void> {
  tagWithClinic(user);
  const hash = isVerified ? user.verifications?.oneSignal.externalUserIdHash : undefined;
  if (isVerified && !hash) {
    const problem =
      'OneSignal identity verification is required but the verification hash is not available';
    reportError(new OneSignalIdentityVerificationHashMissing(problem));
    return;
  }
  for (let attempt = 1; ; attempt++) {
    try {
      yield* call(setOneSignalExternalUserId, user.identity.personId, hash);
      return;
    } catch (error) {
      if (attempt === MOST_ATTEMPTS) {
        reportThrown(error);
        return;
      }
      yield* delay(WAIT_BETWEEN_ATTEMPTS_MS);
    }
  }
}

async function unbindUserFromOneSignal() {
  await deleteOneSignalExternalUserId().catch(reportThrown);
  await deleteAllOneSignalTags().catch(reportThrown);
}

/** One task for both, so that an attempt for somebody ends when they sign out. */
export const followPushIdentity = ({ buildConfiguration: { oneSignal } }: SagaDependencies) =>
  takeLatest([...loginSuccessActionTypes, authenticationActions.logout.success.type], function* () {
    const user = yield* select(userSelector);
    if (user) yield* call(bindUserToOneSignal, user, oneSignal.identityVerificationRequired);
    else yield* call(unbindUserFromOneSignal);
  });
