import type { ZonedDateTime } from '@ql/core/dates';
import type {
  Bookmark,
  ContentPackageDownloadError,
  Location,
  Package,
  PackageIdentity,
} from '@ql/domain/content';
import type { CompletedReadContentPatientTask, PatientTask } from '@ql/domain/patient-plan';
import type { ContentProductOption } from '@ql/domain/products';

import { action, asyncAction } from '../kit';

export interface MediaConsent {
  readonly service: string;
  readonly isAppWide: boolean;
  /** The film that the patient wants to see. */
  readonly relatedId?: string;
}

export interface RecordedMediaConsent extends MediaConsent {
  readonly when: ZonedDateTime;
}

const consent = (type: string) => asyncAction<MediaConsent, RecordedMediaConsent>(type);

export const contentActions = {
  packagesLoaded: action<readonly Package[]>('@@content/PACKAGES_LOADED'),
  downloadPackages: action<readonly ContentProductOption[]>('@@content/DOWNLOAD_PACKAGES'),
  startDownload: action<PackageIdentity>('@@content/START_DOWNLOAD'),
  packageDownloaded: action<Package>('@@content/PACKAGE_DOWNLOADED'),
  packageDownloadFailure: action<ContentPackageDownloadError>('@@content/PACKAGE_DOWNLOAD_FAILURE'),
  /** Something of this package on the phone can't be read any more. */
  packageDamaged: action<string>('@@content/PACKAGE_DAMAGED'),
  redownloadFailedPackages: action('@@content/REDOWNLOAD_FAILED_PACKAGES'),
  reset: action('@@content/RESET'),
  collectionOpened: action<Location>('@@content/COLLECTION_OPENED'),
  packageOpened: action<string>('@@content/PACKAGE_OPENED'),
  articleOpened: action<Location>('@@content/ARTICLE_OPENED'),
  sectionExpanded: action<Location>('@@content/SECTION_EXPANDED'),
  sectionCollapsed: action<Location>('@@content/SECTION_COLLAPSED'),
  loadBookmarks: asyncAction<void, readonly Bookmark[]>('@@content/LOAD_BOOKMARKS'),
  /** The context says where the patient pressed. */
  deleteBookmark: asyncAction<{ readonly bookmark: Bookmark; readonly context: string }, Bookmark>(
    '@@content/DELETE_BOOKMARK',
  ),
  addBookmark: asyncAction<
    {
      readonly location: Location;
      readonly context: string;
      readonly whenBookmarked?: ZonedDateTime;
    },
    Bookmark
  >('@@content/ADD_BOOKMARK'),
  consentRequested: consent('@@content/CONSENT_REQUESTED'),
  consentGiven: consent('@@content/CONSENT_GIVEN'),
  consentRevoked: consent('@@content/CONSENT_REVOKED'),
  loadYouTubePlaybackConsent: asyncAction<void, boolean>('@@content/LOAD_YOUTUBE_PLAYBACK_CONSENT'),
  completeReadContentPatientTask: asyncAction<PatientTask, CompletedReadContentPatientTask>(
    '@@content/COMPLETE_READ_CONTENT_PATIENT_TASK',
  ),
  loadCompletedReadContentPatientTasks: asyncAction<
    void,
    readonly CompletedReadContentPatientTask[]
  >('@@content/LOAD_COMPLETED_READ_CONTENT_PATIENT_TASKS'),
};
