import type { AppPlatformIdentifier } from '@ql/domain/external-apps';

import { reducer } from '../kit';
import { externalAppsActions } from './actions';

export interface ExternalAppsState {
  /** Those that the patient's products grant, without this one. */
  readonly available: readonly AppPlatformIdentifier[];
  readonly installed: readonly AppPlatformIdentifier[];
}

const initial: ExternalAppsState = { available: [], installed: [] };

export const externalAppsReducer = reducer<ExternalAppsState>(initial, (when) => {
  when(externalAppsActions.availabilityChanged, (slice, available) => ({ ...slice, available }));
  when(externalAppsActions.updateInstalledStatus.success, (slice, installed) => ({
    ...slice,
    installed,
  }));
});
