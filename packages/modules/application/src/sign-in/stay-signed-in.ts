import { API_CLIENT_USER_AGENT } from '@ql/api/requests';
import { ChronoUnit } from '@ql/core/dates';
import { ensureIsError } from '@ql/core/errors';
import { reportThrown } from '@ql/core/reporting';
import { HttpCommunicationError } from '@ql/domain/communication';
import {
  AuthenticationValidationFailedError,
  IncorrectUserError,
  MissingCredentialsError,
} from '@ql/domain/sign-in';
import { StoredUser } from '@ql/persistence/people';
import { deleteAll, readSingleRow, replaceSingleRow } from '@ql/persistence/records';
import { StoredCredentials, StoredQuarroJWT, storePassword } from '@ql/persistence/sign-in';
import { appState } from '@ql/platform/app-state';
import {
  authenticationActions,
  isLoginThrottledSelector,
  isNetworkConnectedSelector,
  jwtSelector,
} from '@ql/state/sign-in';
import { userActions } from '@ql/state/user';
import type { Action } from 'redux';
import { buffers, eventChannel } from 'redux-saga';
import {
  actionChannel,
  call,
  delay,
  put,
  race,
  select,
  take,
  type SagaGenerator,
} from 'typed-redux-saga';

import { lookForPlatform } from '../connectivity';
import { noticesAboutPatient } from '../notifications/removal';
import type { SagaDependencies } from '../start-up';
import { answerPreparation, waitFor } from '../workflows';
import { createLogin } from './login';
import { keepWhetherCarer } from './stored-patient';

const { manualLogin, automaticLogin, logout, remainLoggedInTaskCancelled, startup } =
  authenticationActions;

const POLL_INTERVAL = 60_000;

/** With these the stored login can never succeed again. A key store may miss the password once. */
function endsTheLogin(error: Error | undefined, before: Error | undefined): boolean {
  return (
    (error instanceof HttpCommunicationError && error.statusCode === 401) ||
    error instanceof AuthenticationValidationFailedError ||
    error instanceof IncorrectUserError ||
    (error instanceof MissingCredentialsError && before instanceof MissingCredentialsError)
  );
}

const isRefusedRequest = (action: Action) =>
  'payload' in action &&
  action.payload instanceof HttpCommunicationError &&
  action.payload.statusCode === 401;

/** Signs the patient in and keeps them signed in, for as long as the application runs. */
export function* authenticationSaga(dependencies: SagaDependencies) {
  const { database, clock, connectionCheckOptions } = dependencies;
  const login = createLogin(dependencies);
  /**
   * Coming back and leaving. While an Android sleeps, the time of its timers stands still, and the
   * network may have come since the return. A move during a login counts once that has failed.
   */
  const moves = eventChannel(appState.onChange, buffers.sliding(1));

  /** The login screen looks only once: nothing may wait here. */
  function* handleStartup() {
    try {
      const lastSuccessfulUsername = readSingleRow(database, StoredCredentials)?.username;
      yield* put(startup({ lastSuccessfulUsername }));
    } catch (error) {
      console.warn('Could not get last successful username', error);
    }
  }

  function* sendInitialLoginRequest() {
    const headers = { 'User-Agent': API_CLIENT_USER_AGENT };
    yield* call(lookForPlatform, { ...connectionCheckOptions, headers });
    yield* put(automaticLogin.request());
  }

  /** When nine tenths of the token's life are over; at once when no login brought one. */
  function* renewalMoment(failure: Error | undefined) {
    const now = clock.instant();
    // A key store may fail for some seconds, and missing the password again would end the login.
    if (failure instanceof MissingCredentialsError) return now.plusMillis(POLL_INTERVAL);
    const token = yield* select(jwtSelector);
    const isThrottled = yield* select(isLoginThrottledSelector);
    if (!token?.whenReceived || isThrottled) return now;
    const remaining = ChronoUnit.MILLIS.between(now, token.getExpiry().toInstant());
    return now.plusMillis(Math.round(remaining * 0.9));
  }

  function* renewalIsDue(failure: Error | undefined) {
    console.log('remain logged in forked');
    const moment = yield* call(renewalMoment, failure);
    do yield* race([delay(POLL_INTERVAL), take(moves)]);
    while (clock.instant().isBefore(moment));

    const waiting = 'remain logged in waiting 60 seconds for next online check - token expired but';
    while (!(yield* select(isNetworkConnectedSelector))) {
      console.log(`${waiting} network is offline`);
      // Who comes back to it may leave again at once.
      yield* race([delay(POLL_INTERVAL), waitFor(isNetworkConnectedSelector)]);
    }
    if (yield* select(isLoginThrottledSelector)) {
      console.log(`${waiting} login attempts are throttled`);
      yield* delay(POLL_INTERVAL);
    }
    console.log('remain logged in - token expired and online - requesting automated login');
  }

  /** Whoever only reads has nothing in the outbox that would find out that the token has ended early. */
  function* tokenIsRefused() {
    // A platform may refuse every token.
    yield* delay(POLL_INTERVAL);
    yield* take(isRefusedRequest);
  }

  function* logOut() {
    try {
      const credentials = readSingleRow(database, StoredCredentials);
      database.write(() => {
        keepWhetherCarer(database);
        deleteAll(database, StoredUser, StoredQuarroJWT);
        if (credentials) {
          replaceSingleRow(database, StoredCredentials, { username: credentials.username });
        }
      });
      try {
        yield* call(storePassword, undefined);
      } catch (error) {
        // Staying half signed in, without a token, would be worse.
        reportThrown(error);
      }
      yield* put(userActions.clearUser());
      yield* put(logout.success());
    } catch (error) {
      // Screens without a token would leave no way to sign in.
      yield* put(userActions.clearUser());
      yield* put(logout.failure(ensureIsError(error)));
    }
  }

  /**
   * What is asked for while another login runs has its turn if that one fails. Whoever was signed
   * out by a refusal learns the reason.
   */
  function* signIn(refusal: Error | undefined) {
    console.log('complete initial login started');
    const requests = yield* actionChannel([manualLogin.request, automaticLogin.request]);
    yield* call(sendInitialLoginRequest);
    let failure: Error | undefined;
    do {
      const request = yield* take(requests);
      failure = manualLogin.request.is(request)
        ? yield* call(login.manualLogin, request.payload)
        : yield* call(login.automaticLogin, refusal);
    } while (failure);
    requests.close();
    console.log('complete initial login ending');
  }

  /** Gives the refusal that ended the login, unless the patient did. */
  function* staySignedIn(): SagaGenerator<Error | undefined> {
    let failure: Error | undefined;
    let before: Error | undefined;
    do {
      before = failure;
      const { asked } = yield* race({
        due: call(renewalIsDue, failure),
        refused: call(tokenIsRefused),
        // One by hand, such as a second press, must be answered, too: nothing is sent until then.
        asked: take([automaticLogin.request, manualLogin.request, logout.request]),
      });
      yield* put(asked ? remainLoggedInTaskCancelled() : automaticLogin.request());
      if (asked && logout.request.is(asked)) return undefined;
      failure = yield* call(login.automaticLogin);
    } while (!endsTheLogin(failure, before));
    return failure;
  }

  yield* call(handleStartup);
  yield* answerPreparation('AuthenticationSaga', (ids) =>
    ids.filter((id) => noticesAboutPatient.includes(id)),
  );
  let refusal: Error | undefined;
  while (true) {
    yield* call(signIn, refusal);
    refusal = yield* call(staySignedIn);
    yield* call(logOut);
  }
}
