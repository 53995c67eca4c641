import { BaseExtendableError, type JsonValue } from '@ql/core/errors';

/** The package is not what was announced; another download would bring the same. */
export class InvalidContentPackageError extends BaseExtendableError {
  override name = 'InvalidContentPackageError';
  override reportError = true;

  constructor(message: string, extraData?: Readonly<Record<string, JsonValue>>) {
    super(message, undefined, undefined, extraData);
  }
}

export class ContentPackageDownloadError extends BaseExtendableError {
  override name = 'ContentPackageDownloadError';
  override reportError = true;

  constructor(
    readonly packageId: string,
    urlBeingRetrieved: string,
    cause: Error,
  ) {
    super(
      `Could not download the package [${packageId}] from [${urlBeingRetrieved}], because ${cause.message}`,
      cause,
      undefined,
      { packageId, urlBeingRetrieved },
    );
  }
}
