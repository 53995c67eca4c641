import type {
  DownloadRequest,
  DownloadRequestError,
  FileOpenError,
  FileUploadConfiguration,
  SharedFile,
} from '@ql/domain/files';

import { action, asyncAction } from '../kit';

export const filesActions = {
  queueDownload: {
    ...asyncAction<DownloadRequest, DownloadRequest>('@@files/QUEUE_DOWNLOAD'),
    failure: action<DownloadRequestError>('@@files/QUEUE_DOWNLOAD_FAILED'),
  },
  /** These three carry the id of the request. */
  downloadStarted: action<string>('@@files/DOWNLOAD_STARTED'),
  downloadSucceeded: action<string>('@@files/DOWNLOAD_SUCCEEDED'),
  downloadProgressUpdated: action<{
    readonly requestId: string;
    readonly percentComplete: number;
  }>('@@files/DOWNLOAD_PROGRESS_UPDATED'),
  downloadFailed: action<DownloadRequestError>('@@files/DOWNLOAD_FAILED'),
  openFile: asyncAction<SharedFile, SharedFile, FileOpenError>('@@files/OPEN_FILE'),
  loadFileUploadConfiguration: {
    ...asyncAction<void, FileUploadConfiguration | undefined>(
      '@@files/LOAD_FILE_UPLOAD_CONFIGURATION',
    ),
    failure: action<Error>('@@files/LOAD_FILE_UPLOAD_CONFIGURATION_FAILED'),
  },
  updateFileUploadConfiguration: {
    ...asyncAction<void, FileUploadConfiguration>('@@files/UPDATE_FILE_UPLOAD_CONFIGURATION'),
    failure: action<Error>('@@files/UPDATE_FILE_UPLOAD_CONFIGURATION_FAILED'),
  },
};
