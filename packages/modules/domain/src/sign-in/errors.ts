import { BaseExtendableError } from '@ql/core/errors';

export class MissingCredentialsError extends Error {
  override name = 'MissingCredentialsError';
}

export class NotAuthenticatedError extends Error {
  override name = 'NotAuthenticatedError';
}

export class AuthenticationExpiredError extends Error {
  override name = 'AuthenticationExpiredError';
}

export class InsufficientAccessError extends Error {
  override name = 'InsufficientAccessError';
}

export class UndefinedUserError extends Error {
  override name = 'UndefinedUserError';
}

export class UnvalidatedJWTError extends BaseExtendableError {
  override name = 'UnvalidatedJWTError';

  constructor() {
    super('');
  }
}

export class LoginAttemptThrottledError extends BaseExtendableError {
  override name = 'LoginAttemptThrottledError';
  override reportError = true;

  constructor() {
    super('Login attempt throttled');
  }
}

export class IncorrectUserError extends BaseExtendableError {
  override name = 'IncorrectUserError';
  override reportError = true;

  constructor(expectedId: string, currentId: string) {
    super(
      `Tried to login with incorrect UserID. Expected user with ID: ${expectedId} but received ID:${currentId}`,
      undefined,
      undefined,
      { expectedId, currentId },
    );
  }
}

export class AuthenticationValidationFailedError extends BaseExtendableError {
  override name = 'AuthenticationValidationFailedError';
  override reportError = true;

  constructor(tokenUsername: string, loggedInUsername: string) {
    super(`Usernames did not match - JWT: [${tokenUsername}], Credential: [${loggedInUsername}]`);
  }
}
