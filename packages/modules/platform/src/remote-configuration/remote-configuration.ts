import { createHeldConfiguration } from './held-configuration';
import type { RemoteConfiguration } from './types';

/** No build has the two files that the service asks for: the defaults hold. */
export const remoteConfiguration: RemoteConfiguration = createHeldConfiguration();
