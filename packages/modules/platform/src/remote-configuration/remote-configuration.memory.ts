import { createHeldConfiguration } from './held-configuration';

export const remoteConfiguration = createHeldConfiguration();
