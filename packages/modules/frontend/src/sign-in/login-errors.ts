import { HttpCommunicationError, OfflineError } from '@ql/domain/communication';
import {
  AuthenticationValidationFailedError,
  IncorrectUserError,
  InsufficientAccessError,
  LoginAttemptThrottledError,
  MissingCredentialsError,
} from '@ql/domain/sign-in';

type ErrorClass = abstract new (...inputs: never[]) => Error;

const messages = new Map<ErrorClass, string | undefined>([
  // A fresh installation has nothing to explain.
  [MissingCredentialsError, undefined],
  [
    InsufficientAccessError,
    'Your account does not have sufficient access rights to use this app, please contact support',
  ],
  [OfflineError, 'Could not connect to Quenlow platform, are you connected to the internet?'],
  [
    AuthenticationValidationFailedError,
    'We were unable to verify your account details, please login again',
  ],
  [
    LoginAttemptThrottledError,
    'Too many login attempts. Please try again later, or reset your password.',
  ],
  [
    IncorrectUserError,
    'You cannot login with two different accounts on the same device, please contact support.',
  ],
]);

/** What the patient reads after a failed login. */
export function loginErrorMessage(error: Error): string | undefined {
  for (const [type, message] of messages) if (error instanceof type) return message;
  if (error instanceof HttpCommunicationError && error.statusCode === 401) {
    return 'Wrong username or password, please try again';
  }
  const detail =
    error instanceof HttpCommunicationError
      ? `Error code: ${error.statusCode}`
      : `Error: ${error.message}`;
  return `Something went wrong, please try again later or contact support\n\n${detail}`;
}
