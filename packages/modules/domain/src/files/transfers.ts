export interface DownloadRequest {
  readonly id: string;
  readonly source: string;
  /** The file to make or, for an archive to unpack, the folder. */
  readonly target: string;
  readonly extract: boolean;
  readonly sharedFileId?: string;
}

export class DownloadRequestError extends Error {
  override name = 'DownloadRequestError';

  constructor(
    message: string,
    readonly request: DownloadRequest,
  ) {
    super(message);
  }
}

export class FileOpenError extends Error {
  override name = 'FileOpenError';

  constructor(
    message: string,
    readonly file: { readonly pathToFile: string },
  ) {
    super(message);
  }
}
