import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import {
  InvalidContentPackageError,
  locationToURL,
  type Bookmark,
  type Package,
  type PackageIdentity,
} from '@ql/domain/content';
import type { CompletedReadContentPatientTask } from '@ql/domain/patient-plan';

import { mapBy, reducer, withEntries, withEntry, without, withoutEntry } from '../kit';
import { contentActions, type MediaConsent } from './actions';

/** All maps go by the id of the package. */
export interface ContentState {
  /** Where to ask for each package that is waiting. */
  readonly downloadPending: ReadonlyMap<string, string>;
  readonly downloading: ReadonlyMap<string, PackageIdentity>;
  /** Another download may help these. */
  readonly downloadFailed: ReadonlySet<string>;
  readonly packages: ReadonlyMap<string, Package>;
  /** Whether the phone has looked for packages, or has got some. */
  readonly isRead: boolean;
  readonly bookmarks: readonly Bookmark[];
  /** By the id of the patient task. */
  readonly completedReadContentPatientTasks: ReadonlyMap<string, CompletedReadContentPatientTask>;
  readonly youtubePlaybackConsented: boolean;
}

const initial: ContentState = {
  downloadPending: new Map(),
  downloading: new Map(),
  downloadFailed: new Set(),
  packages: new Map(),
  isRead: false,
  bookmarks: [],
  completedReadContentPatientTasks: new Map(),
  youtubePlaybackConsented: false,
};

function failedWith(failed: ReadonlySet<string>, packageId: string): ReadonlySet<string> {
  return failed.has(packageId) ? failed : new Set([...failed, packageId]);
}

function failedWithout(failed: ReadonlySet<string>, packageId: string): ReadonlySet<string> {
  return failed.has(packageId) ? new Set([...failed].filter((id) => id !== packageId)) : failed;
}

function withConsent(slice: ContentState, { service }: MediaConsent, isGiven: boolean) {
  if (service !== 'YouTube') throw new IllegalArgumentError(`Unexpected service type: ${service}`);
  return { ...slice, youtubePlaybackConsented: isGiven };
}

const isFor = (bookmark: Bookmark) => {
  const url = locationToURL(bookmark.contentIdentity);
  return ({ contentIdentity }: Bookmark) => locationToURL(contentIdentity) === url;
};

const taskIdOf = ({ patientTask }: CompletedReadContentPatientTask) => patientTask.id;

export const contentReducer = reducer<ContentState>(initial, (when) => {
  when(contentActions.packagesLoaded, (slice, packages) => ({
    ...slice,
    packages: withEntries(slice.packages, packages, ({ id }) => id),
    isRead: true,
  }));
  when(contentActions.downloadPackages, (slice, options) => ({
    ...slice,
    downloadPending: options.reduce(
      (pending, { packageId, resourceLocation }) => withEntry(pending, packageId, resourceLocation),
      slice.downloadPending,
    ),
  }));
  when(contentActions.startDownload, (slice, identity) => ({
    ...slice,
    downloading: slice.downloading.has(identity.id)
      ? slice.downloading
      : withEntry(slice.downloading, identity.id, identity),
    downloadPending: withoutEntry(slice.downloadPending, identity.id),
  }));
  when(contentActions.packageDownloadFailure, (slice, { packageId, cause }) => ({
    ...slice,
    downloading: withoutEntry(slice.downloading, packageId),
    downloadPending: withoutEntry(slice.downloadPending, packageId),
    downloadFailed:
      cause instanceof InvalidContentPackageError
        ? slice.downloadFailed
        : failedWith(slice.downloadFailed, packageId),
  }));
  when(contentActions.packageDownloaded, (slice, downloaded) => ({
    ...slice,
    downloading: withoutEntry(slice.downloading, downloaded.id),
    downloadPending: withoutEntry(slice.downloadPending, downloaded.id),
    downloadFailed: failedWithout(slice.downloadFailed, downloaded.id),
    packages: withEntry(slice.packages, downloaded.id, downloaded),
    isRead: true,
  }));
  when(contentActions.reset, () => initial);

  when(contentActions.loadBookmarks.success, (slice, bookmarks) => ({ ...slice, bookmarks }));
  when(contentActions.deleteBookmark.success, (slice, deleted) => ({
    ...slice,
    bookmarks: without(slice.bookmarks, isFor(deleted)),
  }));
  when(contentActions.addBookmark.success, (slice, added) => {
    if (slice.bookmarks.some(isFor(added))) {
      throw new IllegalStateError(
        `The bookmark has already been added. ${JSON.stringify(added.contentIdentity.location)}`,
      );
    }
    return { ...slice, bookmarks: [...slice.bookmarks, added] };
  });

  when(contentActions.consentGiven.success, (slice, consent) => withConsent(slice, consent, true));
  when(contentActions.consentRevoked.success, (slice, consent) =>
    withConsent(slice, consent, false),
  );
  when(contentActions.loadYouTubePlaybackConsent.success, (slice, youtubePlaybackConsented) => ({
    ...slice,
    youtubePlaybackConsented,
  }));

  when(contentActions.loadCompletedReadContentPatientTasks.success, (slice, completed) => ({
    ...slice,
    completedReadContentPatientTasks: mapBy(completed, taskIdOf),
  }));
  when(contentActions.completeReadContentPatientTask.success, (slice, completed) => ({
    ...slice,
    completedReadContentPatientTasks: withEntry(
      slice.completedReadContentPatientTasks,
      taskIdOf(completed),
      completed,
    ),
  }));
});
