import { Instant, ZoneOffset } from '@ql/core/dates';
import { HTTPURL, IllegalStateError } from '@ql/core/errors';
import { Clinic, Patient, User } from '@ql/domain/people';
import { nothingAssigned, type ProductOptions } from '@ql/domain/products';
import { StoredUser } from '@ql/persistence/people';
import { device } from '@ql/platform/device';
import { random } from '@ql/platform/random';
import { appInfoActions } from '@ql/state/app-info';
import { commonActions } from '@ql/state/products';
import { authenticationActions } from '@ql/state/sign-in';
import { userActions } from '@ql/state/user';
import { call, put } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';

async function createStandaloneUser({
  clock,
  platformIdentifier,
  buildConfiguration,
}: SagaDependencies): Promise<User> {
  const id = `STANDALONE::${random.uuid()}`;
  const identity = { personId: id, name: 'Anonymous' };
  const { remoteContentUrl } = buildConfiguration.quenlowPlatform;
  const clinic = new Clinic(
    `${platformIdentifier}-CLINIC`,
    `${platformIdentifier} clinic`,
    'Address unavailable',
    new HTTPURL(`${remoteContentUrl.value}/logos/${platformIdentifier}.png`),
    platformIdentifier,
  );
  // Where nobody tells when it was, this first start is close to it.
  const whenInstalled = (await device.whenInstalled())?.getTime() ?? clock.millis();
  return new User(
    id,
    identity,
    identity.name,
    new Patient(identity, clinic),
    [],
    {},
    Instant.ofEpochMilli(whenInstalled).atZone(ZoneOffset.UTC),
  );
}

const standaloneProductOptions = ({
  platformIdentifier,
  buildConfiguration: { quenlowPlatform },
}: SagaDependencies): ProductOptions => ({
  ...nothingAssigned,
  appsWithAccessTo: [platformIdentifier],
  content: [
    {
      id: 'PINCHLY',
      packageId: 'pinchly',
      resourceLocation: `${quenlowPlatform.remoteContentUrl.value}/packages/pinchly.json`,
    },
  ],
  diaries: ['BLADDER'],
  exercises: ['PINCHLY-PELVIC-FLOOR'],
});

/** For a build without accounts: signs in the one local user, who is made at the first start. */
export function* standaloneAuthenticationSaga(dependencies: SagaDependencies) {
  const { database } = dependencies;

  function* findUser() {
    const [stored, ...others] = database.objects(StoredUser);
    if (others.length > 0) throw new IllegalStateError('Multiple realm users were found');
    if (stored) return stored.toDomainObject();
    const user = yield* call(createStandaloneUser, dependencies);
    database.write(() => database.create(StoredUser, StoredUser.from(user)));
    return user;
  }

  const user = yield* call(findUser);
  yield* put(appInfoActions.requiresSafetyCheckBeforeUse(false));
  yield* put(userActions.setUser(user));
  yield* put(
    commonActions.assignedProductsAndOptionsUpdated.request({
      assignedProducts: [],
      options: standaloneProductOptions(dependencies),
    }),
  );
  yield* put(authenticationActions.standaloneLoginSuccess());
}
