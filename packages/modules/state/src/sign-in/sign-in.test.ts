import { QuarroJWT } from '@ql/domain/sign-in';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { authenticationActions } from '.';

const claims = {
  jti: 't',
  exp: 1,
  sub: 's',
  preferredName: 'Zoë',
  services: { a: [] },
  username: 'zoe',
};
const jwt = new QuarroJWT(`e30.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.c2ln`);

const { manualLogin, automaticLogin, logout, standaloneLoginSuccess } = authenticationActions;
const throttled = automaticLogin.success({ jwt, loggedInWhileThrottled: true });
const error = new Error('offline');
const out = { authenticating: false, initialAuthenticationCheckPerformed: true };
const known = { ...out, lastSuccessfulUsername: 'zoe' };

test.each([
  ['on stored data', [], { ...known, jwt, userAutomaticallyLoggedInWhileThrottled: true }],
  [
    'renewing',
    [automaticLogin.request()],
    { ...known, jwt, authenticating: true, userAutomaticallyLoggedInWhileThrottled: true },
  ],
  ['by hand', [manualLogin.success(jwt)], { ...known, jwt }],
  ['no more after a failed renewal', [automaticLogin.failure(error)], { ...known, error }],
  ['no more after a logout', [logout.success()], known],
  ['without an account', [standaloneLoginSuccess()], out],
])('signed in %s', (_, actions, expected) => {
  const store = createReduxStore();
  for (const action of [throttled, ...actions]) store.dispatch(action);
  expect(store.getState().authentication).toEqual(expected);
});
