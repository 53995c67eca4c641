import type {
  DownloadRequest,
  DownloadRequestError,
  FileUploadConfiguration,
} from '@ql/domain/files';

import { reducer, withEntry } from '../kit';
import { filesActions } from './actions';

export const DownloadStatus = {
  Queued: 'Queued',
  Downloading: 'Downloading',
  Succeeded: 'Succeeded',
  Failed: 'Failed',
} as const;
export type DownloadStatus = keyof typeof DownloadStatus;

/** All maps go by the id of the request. */
export interface FilesState {
  readonly requests: ReadonlyMap<string, DownloadRequest>;
  /** In percent. */
  readonly progress: ReadonlyMap<string, number>;
  readonly status: ReadonlyMap<string, DownloadStatus>;
  readonly errors: ReadonlyMap<string, string>;
  readonly fileUploadConfiguration?: FileUploadConfiguration;
}

const initial: FilesState = {
  requests: new Map(),
  progress: new Map(),
  status: new Map(),
  errors: new Map(),
};

const withFailure = (
  slice: FilesState,
  { request, message }: DownloadRequestError,
): FilesState => ({
  ...slice,
  status: withEntry(slice.status, request.id, 'Failed'),
  errors: withEntry(slice.errors, request.id, message),
});

export const filesReducer = reducer<FilesState>(initial, (when) => {
  when(filesActions.queueDownload.success, (slice, request) => ({
    ...slice,
    requests: withEntry(slice.requests, request.id, request),
    status: withEntry(slice.status, request.id, 'Queued'),
  }));
  when(filesActions.queueDownload.failure, (slice, error) => ({
    ...withFailure(slice, error),
    requests: withEntry(slice.requests, error.request.id, error.request),
  }));
  when(filesActions.downloadStarted, (slice, id) => ({
    ...slice,
    status: withEntry(slice.status, id, 'Downloading'),
    progress: withEntry(slice.progress, id, 0),
  }));
  when(filesActions.downloadProgressUpdated, (slice, { requestId, percentComplete }) => ({
    ...slice,
    progress: withEntry(slice.progress, requestId, percentComplete),
  }));
  when(filesActions.downloadSucceeded, (slice, id) => ({
    ...slice,
    status: withEntry(slice.status, id, 'Succeeded'),
    progress: withEntry(slice.progress, id, 100),
  }));
  when(filesActions.downloadFailed, withFailure);
  when(
    [
      filesActions.loadFileUploadConfiguration.success,
      filesActions.updateFileUploadConfiguration.success,
    ],
    (slice, fileUploadConfiguration) => ({ ...slice, fileUploadConfiguration }),
  );
});
