import { BaseExtendableError, CheckArgument } from '@ql/core/errors';

/** No answer came. */
export class ConnectionError extends BaseExtendableError {
  override name = 'ConnectionError';
  override reportError = true;
}

/** The answer was an error. */
export class HttpCommunicationError extends Error {
  override name = 'HttpCommunicationError';

  constructor(
    message: string,
    readonly statusCode: number,
  ) {
    super(message);
    CheckArgument.inRange(statusCode, 400, 599);
  }

  isClientError(): boolean {
    return this.statusCode < 500;
  }

  isServerError(): boolean {
    return this.statusCode >= 500;
  }
}

export class OfflineError extends Error {
  override name = 'OfflineError';
}

/** The platform is asked about something that has not been sent to it yet. */
export class UnsyncedItemError extends Error {
  override name = 'UnsyncedItemError';
}
