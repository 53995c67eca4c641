import { ifReadable } from '@ql/core/reporting';
import { ConnectionError } from '@ql/domain/communication';
import { requiredNotice, type User } from '@ql/domain/people';
import type { AssignedProduct } from '@ql/domain/products';
import { IncorrectUserError, QuarroJWT, type Credentials } from '@ql/domain/sign-in';
import { StoredClinic, StoredPatient, StoredUser } from '@ql/persistence/people';
import { StoredKeyValueItem } from '@ql/persistence/products';
import { deleteAll, replaceSingleRow } from '@ql/persistence/records';
import { StoredCredentials, StoredQuarroJWT, storePassword } from '@ql/persistence/sign-in';
import { appInfoActions, appVersionSelector } from '@ql/state/app-info';
import { commonActions } from '@ql/state/products';
import { userActions } from '@ql/state/user';
import { call, put, select } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { abortable, ask, succeeds } from '../workflows';
import { carryOver } from './carry-over';
import { refuseOtherPatient } from './stored-patient';

const REQUIRED_ROLE = 'ACTIVITYSUBMISSION';

/** The account that signed in first; no other may use this device until all data is wiped. */
const realmKeyValueItemQuarroAccountId = 'QUARRO_ACCOUNT_ID';

/** Whether the application may be used before a notice has been acknowledged. */
export function* checkIfRequireSafetyCheckBeforeUse(
  user: User,
  products: readonly AssignedProduct[],
) {
  const notice = requiredNotice(user, products);
  yield* put(appInfoActions.requiresSafetyCheckBeforeUse(notice !== undefined));
  if (!notice) return;
  const { whenSafetyNoticeWasAcknowledged, whenSelfManagementNoticeWasAcknowledged } =
    user.acknowledgements;
  const acknowledged =
    notice === 'safety' ? whenSafetyNoticeWasAcknowledged : whenSelfManagementNoticeWasAcknowledged;
  yield* put(appInfoActions.safeToUse(acknowledged !== undefined));
}

/** Signs in at the identity service, and keeps what it tells. */
export function createApiLogin({ database, clock, apiClients }: SagaDependencies) {
  const { people, signIn } = apiClients;

  /** Gives the user as it was stored. */
  function storeLogin(fetched: User, username: string, token: QuarroJWT): User {
    return database.write(() => {
      const stored = database.object(StoredUser, fetched.quarroUserAccountId);
      // A damaged one must not lock the patient out.
      const previous = ifReadable(stored, (row) => row.toDomainObject());
      const user = carryOver(fetched, previous, clock);
      deleteAll(database, StoredClinic, StoredPatient, StoredUser);
      database.create(StoredUser, StoredUser.from(user));
      replaceSingleRow(database, StoredCredentials, { username });
      replaceSingleRow(database, StoredQuarroJWT, StoredQuarroJWT.from(token));
      const binding = { key: realmKeyValueItemQuarroAccountId, value: user.quarroUserAccountId };
      database.create(StoredKeyValueItem, binding, 'update');
      return user;
    });
  }

  function* findVersion() {
    const known = yield* select(appVersionSelector);
    return known ?? (yield* ask(appInfoActions.refresh, undefined)).version;
  }

  function* fetchUser(token: QuarroJWT, version: string) {
    try {
      return yield* abortable((signal) =>
        people.getUserWithAssignedProductsAndOptions(token, version, signal),
      );
    } catch (error) {
      // A phone may sleep for hours after it got the token: the refusal of an old one tells nothing.
      throw token.isExpired(clock) ? new ConnectionError('Signing in took too long') : error;
    }
  }

  return function* performApiLogin(credentials: Required<Credentials>) {
    const { stringValue } = yield* abortable((signal) =>
      signIn.login({ ...credentials, signal }, REQUIRED_ROLE),
    );
    const token = new QuarroJWT(stringValue, clock.instant());
    const version = yield* call(findVersion);
    const { user: fetched, assignedProducts, options } = yield* fetchUser(token, version);

    const boundAccount = database.object(
      StoredKeyValueItem,
      realmKeyValueItemQuarroAccountId,
    )?.value;
    const { quarroUserAccountId: account } = fetched;
    // Whoever is signed in stays so, even if the binding is damaged.
    const isBound = account === boundAccount || database.has(StoredUser, account);
    if (boundAccount !== undefined && !isBound) throw new IncorrectUserError(boundAccount, account);
    refuseOtherPatient(database, fetched);

    yield* call(storePassword, credentials.password);
    const user = storeLogin(fetched, credentials.username, token);
    yield* put(userActions.setUser(user));
    yield* call(checkIfRequireSafetyCheckBeforeUse, user, assignedProducts);
    const assignment = { assignedProducts, options };
    // A failure does not undo the login.
    yield* succeeds(ask(commonActions.assignedProductsAndOptionsUpdated, assignment));
    // Whoever hears of the products asks the platform at once: nothing may wait before the success.
    return token;
  };
}
