import type { AppPlatformIdentifier } from '@ql/domain/external-apps';

import { action, asyncAction } from '../kit';

interface ExternalAppLaunch {
  readonly appPlatformIdentifier: AppPlatformIdentifier;
  /** A path within the other application. */
  readonly deepLink?: string;
}

export const externalAppsActions = {
  availabilityChanged: action<readonly AppPlatformIdentifier[]>(
    '@@external-apps/AVAILABILITY_CHANGED',
  ),
  openExternalAppStorePage: asyncAction<AppPlatformIdentifier, AppPlatformIdentifier>(
    '@@external-apps/OPEN_APP_STORE',
  ),
  launchExternalApp: asyncAction<ExternalAppLaunch, ExternalAppLaunch>('@@external-apps/LAUNCH'),
  updateInstalledStatus: asyncAction<
    readonly AppPlatformIdentifier[],
    readonly AppPlatformIdentifier[]
  >('@@external-apps/UPDATE_INSTALLED_STATUS'),
};
