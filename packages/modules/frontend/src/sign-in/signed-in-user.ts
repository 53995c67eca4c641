import type { User } from '@ql/domain/people';
import { UndefinedUserError } from '@ql/domain/sign-in';
import { userSelector } from '@ql/state/user';
import { useSelector } from 'react-redux';

/** For what is shown only while somebody is signed in. */
export function useSignedInUser(otherwise: string): User {
  const user = useSelector(userSelector);
  if (!user) throw new UndefinedUserError(otherwise);
  return user;
}
