import { ZonedDateTime, type Clock } from '@ql/core/dates';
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
import { RealmClinic, RealmPatient, RealmUser } from '@ql/persistence/people';
import { RealmKeyValueItem } from '@ql/persistence/products';
import { deleteAll, readSingleRow, replaceSingleRow } from '@ql/persistence/records';
import {
  readStoredCredentials,
  RealmCredentials,
  RealmQuarroJWT,
  storePassword,
} from '@ql/persistence/sign-in';
import { appInfoActions } from '@ql/state/app-info';
import { commonActions } from '@ql/state/products';
import {
  authenticationActions,
  isNetworkConnectedSelector,
  type TypedCredentials,
} from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { userActions, userSelector } from '@ql/state/user';
import { call, put, select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { ask } from '../workflows';

const REQUIRED_ROLE = 'ACTIVITYSUBMISSION';

/** The account that signed in first; no other may use this device until all data is wiped. */
export const realmKeyValueItemQuarroAccountId = 'QUARRO_ACCOUNT_ID';

/** What only this device knows of the user goes over to the one just fetched. */
export function carryOver(user: User, previous: User | undefined, clock: Clock): User {
  if (!previous) return user;
  const { acknowledgements, patient: before } = previous;
  const { patient } = user;

  if (patient.isDischarged()) {
    return user.with({
      acknowledgements: before.isDischarged()
        ? acknowledgements
        : { ...acknowledgements, whenReadmittedNoticeWasAcknowledged: undefined },
    });
  }
  if (before.isDischarged()) {
    return user.with({
      patient: patient.markAsReadmitted(ZonedDateTime.now(clock)),
      acknowledgements: { ...acknowledgements, whenDischargedNoticeWasAcknowledged: undefined },
    });
  }
  return user.with({
    patient: before.whenReadmitted ? patient.markAsReadmitted(before.whenReadmitted) : patient,
    acknowledgements,
  });
}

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

/** Both logins dispatch what came of them, and return their error, if any. */
export function createLogin({ realm, clock, apiClients }: SagaDependencies) {
  const { authenticationApiClient, identityApiClient } = apiClients;

  /** Gives the user as it was stored. */
  function storeLogin(fetched: User, username: string, token: QuarroJWT): User {
    return realm.write(() => {
      const previous = realm.object(RealmUser, fetched.quarroUserAccountId)?.toDomainObject();
      const user = carryOver(fetched, previous, clock);
      deleteAll(realm, RealmClinic, RealmPatient, RealmUser);
      realm.create(RealmUser, RealmUser.createUnmanagedObject(user));
      replaceSingleRow(realm, RealmCredentials, { username });
      replaceSingleRow(realm, RealmQuarroJWT, RealmQuarroJWT.createUnmanagedObject(token));
      if (!realm.object(RealmKeyValueItem, realmKeyValueItemQuarroAccountId)) {
        realm.create(RealmKeyValueItem, {
          key: realmKeyValueItemQuarroAccountId,
          value: user.quarroUserAccountId,
        });
      }
      return user;
    });
  }

  function* findVersion() {
    const known = yield* select((state: RootState) => state.appInfo.version);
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

    const boundAccount = realm.object(RealmKeyValueItem, realmKeyValueItemQuarroAccountId)?.value;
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
    return token;
  }

  /** Goes on with stored data when the identity service can't be used. */
  function* automaticFallbackLogin(jwt: QuarroJWT, loggedInWhileThrottled?: boolean) {
    const user = readSingleRow(realm, RealmUser)?.toDomainObject();
    if (!user) throw new MissingCredentialsError('No stored user');
    const isFirstLogin = !(yield* select(userSelector));
    yield* put(userActions.setUser(user));
    try {
      const { assignedProducts } = yield* ask(
        commonActions.loadAssignedProductsAndOptions,
        undefined,
      );
      yield* call(checkIfRequireSafetyCheckBeforeUse, user, assignedProducts);
    } catch (error) {
      // Without products there is nothing to show; the login screen is the way out.
      if (isFirstLogin) yield* put(userActions.clearUser());
      throw error;
    }
    yield* put(authenticationActions.automaticLogin.success({ jwt, loggedInWhileThrottled }));
  }

  function* attemptAutomaticLogin() {
    const jwt = readSingleRow(realm, RealmQuarroJWT)?.toDomainObject();
    if (!jwt) throw new MissingCredentialsError('No stored JWT');
    if (!(yield* select(isNetworkConnectedSelector))) return yield* automaticFallbackLogin(jwt);

    const credentials = yield* call(readStoredCredentials, realm);
    if (!credentials) throw new MissingCredentialsError('No stored credentials');
    const { username, password } = credentials;
    if (!password) throw new MissingCredentialsError('Credentials missing password');

    try {
      const token = yield* call(performApiLogin, { username, password });
      return yield* put(authenticationActions.automaticLogin.success({ jwt: token }));
    } catch (error) {
      if (error instanceof HttpCommunicationError && error.statusCode === 503) {
        return yield* automaticFallbackLogin(jwt);
      }
      if (error instanceof LoginAttemptThrottledError) {
        reportError(error);
        return yield* automaticFallbackLogin(jwt, true);
      }
      throw error;
    }
  }

  function* automaticLogin() {
    console.log('automatic login forked');
    try {
      yield* call(attemptAutomaticLogin);
      console.log('automatic login ending');
      return undefined;
    } catch (thrown) {
      const error = ensureIsError(thrown);
      console.log(`automatic login ending - ${error.name}`);
      yield* put(authenticationActions.automaticLogin.failure(error));
      return error;
    }
  }

  function* manualLogin(credentials: TypedCredentials) {
    try {
      if (!(yield* select(isNetworkConnectedSelector))) throw new OfflineError('Not online');
      const token = yield* call(performApiLogin, credentials);
      yield* put(authenticationActions.manualLogin.success(token));
      return undefined;
    } catch (thrown) {
      const error = ensureIsError(thrown);
      yield* put(authenticationActions.manualLogin.failure(error));
      return error;
    }
  }

  return { automaticLogin, manualLogin };
}
