import type { Clock } from '@ql/core/dates';
import { OfflineError } from '@ql/domain/communication';
import {
  AuthenticationExpiredError,
  LoginAttemptThrottledError,
  NotAuthenticatedError,
  UndefinedUserError,
  UnvalidatedJWTError,
} from '@ql/domain/sign-in';
import {
  hasJWTAndNotAuthenticatingSelector,
  isNetworkConnectedSelector,
  isUserAutomaticallyLoggedInWhileThrottledSelector,
  jwtSelector,
} from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { userSelector } from '@ql/state/user';
import { select } from 'typed-redux-saga';

import { signedIn } from '../outbox/outgoing';

/** Throws the first reason for which the platform can't be asked now. */
export function checkReadyToCommunicateWithQuenlowPlatform(state: RootState, clock: Clock) {
  const jwt = jwtSelector(state);
  if (!isNetworkConnectedSelector(state)) throw new OfflineError();
  if (!jwt || !hasJWTAndNotAuthenticatingSelector(state)) throw new NotAuthenticatedError();
  if (jwt.isExpired(clock)) throw new AuthenticationExpiredError();
  if (!jwt.claims.username) throw new UnvalidatedJWTError();
  if (!userSelector(state)) throw new UndefinedUserError();
  if (isUserAutomaticallyLoggedInWhileThrottledSelector(state)) {
    throw new LoginAttemptThrottledError();
  }
}

/** Who asks the platform now, and with which token. Throws like the check. */
export function* selectReadySession(clock: Clock) {
  const state = yield* select((whole: RootState) => whole);
  checkReadyToCommunicateWithQuenlowPlatform(state, clock);
  return signedIn(state);
}
