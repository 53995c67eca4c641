import { idle } from '@ql/platform/idle';
import {
  authenticationActions,
  firstScreenDrawn,
  loginSuccessActionTypes,
} from '@ql/state/sign-in';
import { call, put, race, take } from 'typed-redux-saga';

/** Tells when nothing more is to be drawn after a login, if the patient is still signed in. */
export function* firstScreenSaga() {
  while (true) {
    yield* take(loginSuccessActionTypes);
    yield* race([call(announce), take(authenticationActions.logout.success)]);
  }
}

function* announce() {
  yield* call(idle);
  yield* put(firstScreenDrawn());
}
