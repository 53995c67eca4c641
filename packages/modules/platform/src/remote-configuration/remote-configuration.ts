import { createHeldConfiguration } from './held-configuration';
import type { RemoteConfiguration } from './types';

/** In builds without `FIREBASE_FOLDER` the defaults hold. */
export const remoteConfiguration: RemoteConfiguration = createHeldConfiguration();
