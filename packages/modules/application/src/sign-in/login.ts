import { ensureIsError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { HttpCommunicationError, OfflineError } from '@ql/domain/communication';
import { requiredNotice, type User } from '@ql/domain/people';
import type { AssignedProduct } from '@ql/domain/products';
import {
  IncorrectUserError,
  LoginAttemptThrottledError,
  MissingCredentialsError,
  type Credentials,
  type QuarroJWT,
} from '@ql/domain/sign-in';
import { StoredClinic, StoredPatient, StoredUser } from '@ql/persistence/people';
import { StoredKeyValueItem } from '@ql/persistence/products';
import { deleteAll, readSingleRow, replaceSingleRow } from '@ql/persistence/records';
import {
  readStoredCredentials,
  StoredCredentials,
  StoredQuarroJWT,
  storePassword,
} from '@ql/persistence/sign-in';
import { appInfoActions, appVersionSelector } from '@ql/state/app-info';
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

import type { SagaDependencies } from '../start-up';
import { ask } from '../workflows';
import { carryOver } from './carry-over';

const REQUIRED_ROLE = 'ACTIVITYSUBMISSION';

/** The account that signed in first; no other may use this device until all data is wiped. */
export const realmKeyValueItemQuarroAccountId = 'QUARRO_ACCOUNT_ID';

/** Whether the application may be used before a notice has been acknowledged. */
function* checkIfRequireSafetyCheckBeforeUse(user: User, products: readonly AssignedProduct[]) {
  const notice = requiredNotice(user, products);
  yield* put(appInfoActions.requiresSafetyCheckBeforeUse(notice !== undefined));
  if (!notice) return;
  const { whenSafetyNoticeWasAcknowledged, whenSelfManagementNoticeWasAcknowledged } =
    user.acknowledgements;
  const acknowledged =
    notice === 'safety' ? whenSafetyNoticeWasAcknowledged : whenSelfManagementNoticeWasAcknowledged;
  yield* put(appInfoActions.safeToUse(acknowledged !== undefined));
}

/** Nothing is stored to sign in with. */
function missing(message: string, ending: string) {
  console.log(`automatic login ending - ${ending}`);
  return new MissingCredentialsError(message);
}

/** Both logins dispatch what came of them, and return their error, if any. */
export function createLogin({ database, clock, apiClients }: SagaDependencies) {
  const { authenticationApiClient, identityApiClient } = apiClients;

  /** Gives the user as it was stored. */
  function storeLogin(fetched: User, username: string, token: QuarroJWT): User {
    return database.write(() => {
      const previous = database.object(StoredUser, fetched.quarroUserAccountId)?.toDomainObject();
      const user = carryOver(fetched, previous, clock);
      deleteAll(database, StoredClinic, StoredPatient, StoredUser);
      database.create(StoredUser, StoredUser.from(user));
      replaceSingleRow(database, StoredCredentials, { username });
      replaceSingleRow(database, StoredQuarroJWT, StoredQuarroJWT.from(token));
      if (!database.object(StoredKeyValueItem, realmKeyValueItemQuarroAccountId)) {
        database.create(StoredKeyValueItem, {
          key: realmKeyValueItemQuarroAccountId,
          value: user.quarroUserAccountId,
        });
      }
      return user;
    });
  }

  function* findVersion() {
    const known = yield* select(appVersionSelector);
    return known ?? (yield* ask(appInfoActions.refresh, undefined)).version;
  }

  function* performApiLogin(credentials: Required<Credentials>) {
    const token = yield* call(authenticationApiClient.login, credentials, REQUIRED_ROLE);
    const version = yield* call(findVersion);
    const {
      user: fetched,
      assignedProducts,
      options,
    } = yield* call(identityApiClient.getUserWithAssignedProductsAndOptions, token, version);

    const boundAccount = database.object(
      StoredKeyValueItem,
      realmKeyValueItemQuarroAccountId,
    )?.value;
    if (boundAccount !== undefined && boundAccount !== fetched.quarroUserAccountId) {
      throw new IncorrectUserError(boundAccount, fetched.quarroUserAccountId);
    }

    yield* call(storePassword, credentials.password);
    const user = storeLogin(fetched, credentials.username, token);
    yield* put(userActions.setUser(user));
    yield* call(checkIfRequireSafetyCheckBeforeUse, user, assignedProducts);
    try {
      yield* ask(commonActions.assignedProductsAndOptionsUpdated, { assignedProducts, options });
    } catch {
      // The failure has been dispatched and is dealt with there; it does not undo the login.
    }
    // Whoever hears of the products asks the platform at once: nothing may wait before the success.
    return token;
  }

  /** Goes on with stored data when the identity service can't be used. */
  function* automaticFallbackLogin(jwt: QuarroJWT, loggedInWhileThrottled?: boolean) {
    const user = readSingleRow(database, StoredUser)?.toDomainObject();
    if (!user) throw missing('No stored user', 'no stored user');
    yield* put(userActions.setUser(user));
    const { assignedProducts } = yield* ask(
      commonActions.loadAssignedProductsAndOptions,
      undefined,
    );
    yield* call(checkIfRequireSafetyCheckBeforeUse, user, assignedProducts);
    return { jwt, loggedInWhileThrottled };
  }

  function* performAutomaticLogin(): SagaGenerator<AutomaticLogin> {
    console.log('automatic login forked');
    const jwt = readSingleRow(database, StoredQuarroJWT)?.toDomainObject();
    if (!jwt) throw missing('No stored JWT', 'no stored jwt');
    if (!(yield* select(isNetworkConnectedSelector))) {
      console.log('automatic login ending - offline, using stored jwt');
      return yield* automaticFallbackLogin(jwt);
    }

    const credentials = yield* call(readStoredCredentials, database);
    if (!credentials) throw missing('No stored credentials', 'no stored credentials');
    const { username, password } = credentials;
    if (!password) throw missing('Credentials missing password', 'password missing');

    try {
      return { jwt: yield* call(performApiLogin, { username, password }) };
    } catch (error) {
      if (error instanceof HttpCommunicationError && error.statusCode === 503) {
        return yield* automaticFallbackLogin(jwt);
      }
      if (error instanceof LoginAttemptThrottledError) {
        reportError(error);
        console.log('automatic login - attempt throttled - running in offline mode');
        return yield* automaticFallbackLogin(jwt, true);
      }
      throw error;
    } finally {
      console.log('automatic login ending');
    }
  }

  function* performManualLogin(credentials: TypedCredentials): SagaGenerator<QuarroJWT> {
    if (!(yield* select(isNetworkConnectedSelector))) throw new OfflineError('Not online');
    return yield* call(performApiLogin, credentials);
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
    automaticLogin: () => attempt(performAutomaticLogin, authenticationActions.automaticLogin),
    manualLogin: (credentials: TypedCredentials) =>
      attempt(() => performManualLogin(credentials), authenticationActions.manualLogin),
  };
}
