import { ensureIsError } from '@ql/core/errors';
import { ifReadable, reportError } from '@ql/core/reporting';
import { ConnectionError, HttpCommunicationError, OfflineError } from '@ql/domain/communication';
import {
  AuthenticationValidationFailedError,
  IncorrectUserError,
  InsufficientAccessError,
  LoginAttemptThrottledError,
  MissingCredentialsError,
  type QuarroJWT,
} from '@ql/domain/sign-in';
import { StoredUser } from '@ql/persistence/people';
import { deleteAll, readSingleRow } from '@ql/persistence/records';
import { readStoredCredentials, StoredQuarroJWT } from '@ql/persistence/sign-in';
import type { AsyncAction } from '@ql/state/kit';
import { commonActions } from '@ql/state/products';
import {
  authenticationActions,
  isNetworkConnectedSelector,
  type AutomaticLogin,
  type TypedCredentials,
} from '@ql/state/sign-in';
import { userActions, userSelector } from '@ql/state/user';
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';

import { lookForPlatform } from '../connectivity';
import type { SagaDependencies } from '../start-up';
import { readableText } from '../support/readable-text';
import { ask, withTimeLimit } from '../workflows';
import { checkIfRequireSafetyCheckBeforeUse, createApiLogin } from './api-login';

/** In milliseconds. Nobody waits for a renewal, and slow lines need the time. */
const LONGEST = { start: 10_000, byHand: 60_000, renewal: 120_000 };

/** After these only the patient can sign in again. */
const isRefusal = (error: unknown) =>
  (error instanceof HttpCommunicationError && error.isClientError()) ||
  error instanceof AuthenticationValidationFailedError ||
  error instanceof InsufficientAccessError ||
  error instanceof IncorrectUserError ||
  error instanceof MissingCredentialsError;

/** Nothing is stored to sign in with. */
function missing(message: string, ending: string) {
  console.log(`automatic login ending - ${ending}`);
  return new MissingCredentialsError(message);
}

/** Both logins dispatch what came of them, and return their error, if any. */
export function createLogin(dependencies: SagaDependencies) {
  const { database, connectionCheckOptions } = dependencies;
  const performApiLogin = createApiLogin(dependencies);

  /** Goes on with stored data when the identity service can't be used. */
  function* automaticFallbackLogin(loggedInWhileThrottled?: boolean) {
    const token = readSingleRow(database, StoredQuarroJWT);
    const user = readSingleRow(database, StoredUser)?.toDomainObject();
    if (!token || !user) throw missing('No stored user', 'no stored user');
    yield* put(userActions.setUser(user));
    const { assignedProducts } = yield* ask(
      commonActions.loadAssignedProductsAndOptions,
      undefined,
    );
    yield* call(checkIfRequireSafetyCheckBeforeUse, user, assignedProducts);
    return { jwt: ifReadable(token, (row) => row.toDomainObject()), loggedInWhileThrottled };
  }

  function* performStoredLogin() {
    const credentials = yield* call(readStoredCredentials, database);
    if (!credentials) throw missing('No stored credentials', 'no stored credentials');
    const { username, password } = credentials;
    if (!password) throw missing('Credentials missing password', 'password missing');
    return yield* call(performApiLogin, { username, password });
  }

  function* performAutomaticLogin(refusal?: Error): SagaGenerator<AutomaticLogin> {
    console.log('automatic login forked');
    // A damaged one is replaced.
    if (!readSingleRow(database, StoredQuarroJWT)) {
      throw refusal ?? missing('No stored JWT', 'no stored jwt');
    }
    if (!(yield* select(isNetworkConnectedSelector))) {
      console.log('automatic login ending - offline, using stored jwt');
      return yield* automaticFallbackLogin();
    }

    const isStart = !(yield* select(userSelector));
    try {
      const longest = isStart ? LONGEST.start : LONGEST.renewal;
      return { jwt: yield* withTimeLimit(longest, performStoredLogin) };
    } catch (error) {
      if (error instanceof IncorrectUserError) {
        // Without a network it would let a carer go on recording what never arrives.
        database.write(() => deleteAll(database, StoredQuarroJWT));
      }
      if (error instanceof HttpCommunicationError && error.statusCode === 503) {
        return yield* automaticFallbackLogin();
      }
      if (error instanceof LoginAttemptThrottledError) {
        reportError(error);
        console.log('automatic login - attempt throttled - running in offline mode');
        return yield* automaticFallbackLogin(true);
      }
      if (!isStart || isRefusal(error)) throw error;
      if (!(error instanceof ConnectionError)) {
        reportError(ensureIsError(error), { failure: readableText(error) });
      }
      return yield* automaticFallbackLogin();
    } finally {
      console.log('automatic login ending');
    }
  }

  function* performManualLogin(credentials: TypedCredentials): SagaGenerator<QuarroJWT> {
    const isConnected =
      (yield* select(isNetworkConnectedSelector)) ||
      // It may have come since the last look.
      (yield* call(lookForPlatform, connectionCheckOptions)) ||
      // Another look may have found it while this one hung.
      (yield* select(isNetworkConnectedSelector));
    if (!isConnected) throw new OfflineError('Not online');
    try {
      return yield* withTimeLimit(LONGEST.byHand, () => performApiLogin(credentials));
    } catch (error) {
      throw error instanceof ConnectionError ? new OfflineError('No answer') : error;
    }
  }

  function* attempt<Result>(
    login: () => SagaGenerator<Result>,
    { success, failure }: Pick<AsyncAction<void, Result>, 'success' | 'failure'>,
  ): SagaGenerator<Error | undefined> {
    const wasSignedIn = !!(yield* select(userSelector));
    try {
      yield* put(success(yield* call(login)));
      return undefined;
    } catch (thrown) {
      const error = ensureIsError(thrown);
      // Screens without data would leave no way to sign in.
      if (!wasSignedIn && (yield* select(userSelector))) yield* put(userActions.clearUser());
      yield* put(failure(error));
      return error;
    }
  }

  return {
    /** Where nothing is stored to sign in with, it fails with the refusal that ended the last login. */
    automaticLogin: (refusal?: Error) =>
      attempt(() => performAutomaticLogin(refusal), authenticationActions.automaticLogin),
    manualLogin: (credentials: TypedCredentials) =>
      attempt(() => performManualLogin(credentials), authenticationActions.manualLogin),
  };
}
