import type { Clock } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { OfflineError } from '@ql/domain/communication';
import type { User } from '@ql/domain/people';
import {
  AuthenticationExpiredError,
  LoginAttemptThrottledError,
  NotAuthenticatedError,
  type QuarroJWT,
  UndefinedUserError,
  UnvalidatedJWTError,
} from '@ql/domain/sign-in';
import {
  authenticationActions,
  hasJWTAndNotAuthenticatingSelector,
  isLoginSettledSelector,
  isLoginThrottledSelector,
  isNetworkConnectedSelector,
  jwtSelector,
} from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { userSelector } from '@ql/state/user';
import { delay, race, select, take, type SagaGenerator } from 'typed-redux-saga';

import { waitFor } from '../workflows/wait';

/** Throws after a logout: nothing is then stored or shown that was asked for before. */
export function* selectUser(): SagaGenerator<User> {
  const user = yield* select(userSelector);
  if (user) return user;
  throw new UndefinedUserError();
}

/** Who sends, and the token that proves it. */
export function signedIn(state: RootState): readonly [User, QuarroJWT] {
  const token = jwtSelector(state);
  const user = userSelector(state);
  if (!token) throw new IllegalStateError('No JWT present in state');
  if (!user) throw new IllegalStateError('No User present in state');
  return [user, token];
}

/** Throws the first reason for which the platform can't be asked now. */
export function checkReadyForPlatform(state: RootState, clock: Clock) {
  const jwt = jwtSelector(state);
  if (!isNetworkConnectedSelector(state)) throw new OfflineError();
  if (!jwt || !hasJWTAndNotAuthenticatingSelector(state)) throw new NotAuthenticatedError();
  if (jwt.isExpired(clock)) throw new AuthenticationExpiredError();
  if (!jwt.claims.username) throw new UnvalidatedJWTError();
  if (!userSelector(state)) throw new UndefinedUserError();
  if (isLoginThrottledSelector(state)) {
    throw new LoginAttemptThrottledError();
  }
}

const WAKING_MS = 1000;

/** Who asks the platform now, and with which token. Throws like the check. */
export function* selectReadySession(clock: Clock) {
  // In the morning the patient is often quicker than the login, which is renewed once the phone has woken.
  const token = yield* select(jwtSelector);
  if (token?.isExpired(clock)) {
    yield* race([take(authenticationActions.automaticLogin.request), delay(WAKING_MS)]);
  }
  yield* waitFor(isLoginSettledSelector);
  const state = yield* select((whole: RootState) => whole);
  checkReadyForPlatform(state, clock);
  return signedIn(state);
}
