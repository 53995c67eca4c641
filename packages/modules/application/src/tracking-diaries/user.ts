import type { User } from '@ql/domain/people';
import { UndefinedUserError } from '@ql/domain/sign-in';
import { userSelector } from '@ql/state/user';
import { select, type SagaGenerator } from 'typed-redux-saga';

/** Throws after a logout: nothing is then stored or shown that was asked for before. */
export function* selectUser(): SagaGenerator<User> {
  const user = yield* select(userSelector);
  if (user) return user;
  throw new UndefinedUserError();
}
