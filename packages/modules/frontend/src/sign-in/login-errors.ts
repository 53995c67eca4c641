import { HttpCommunicationError, OfflineError } from '@ql/domain/communication';
import {
  AuthenticationValidationFailedError,
  IncorrectUserError,
  InsufficientAccessError,
  LoginAttemptThrottledError,
  MissingCredentialsError,
} from '@ql/domain/sign-in';

const SOMETHING_WENT_WRONG = 'Something went wrong, please try again later or contact support';

/** What the patient reads after a failed login. A fresh installation has nothing to explain. */
export function loginErrorMessage(error: Error): string | undefined {
  if (error instanceof MissingCredentialsError) return undefined;
  if (error instanceof InsufficientAccessError) {
    return 'Your account does not have sufficient access rights to use this app, please contact support';
  }
  if (error instanceof OfflineError) {
    return 'Could not connect to Quenlow platform, are you connected to the internet?';
  }
  if (error instanceof AuthenticationValidationFailedError) {
    return 'We were unable to verify your account details, please login again';
  }
  if (error instanceof LoginAttemptThrottledError) {
    return 'Too many login attempts. Please try again later, or reset your password.';
  }
  if (error instanceof HttpCommunicationError) {
    return error.statusCode === 401
      ? 'Wrong username or password, please try again'
      : `${SOMETHING_WENT_WRONG}\n\nError code: ${error.statusCode}`;
  }
  if (error instanceof IncorrectUserError) {
    return 'You cannot login with two different accounts on the same device, please contact support.';
  }
  return `${SOMETHING_WENT_WRONG}\n\nError: ${error.message}`;
}
