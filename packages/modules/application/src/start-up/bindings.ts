import { createApiClients } from '@ql/api/clients';
import { COMMON_TYPES, CORE_TYPES, type Container } from '@ql/core/container';
import type { AppPlatformIdentifier } from '@ql/domain/external-apps';

import { createContentBindings } from '../content';
import { createSearchBindings } from '../search';
import { createUserBindings } from '../sign-in';

export interface ApplicationConfig {
  readonly platformIdentifier: AppPlatformIdentifier;
  readonly buildTimestamp: string;
}

/** What the workflows need besides clock, build configuration, store and database. */
export function createApplicationBindings(container: Container, config: ApplicationConfig) {
  const { platformIdentifier, buildTimestamp } = config;
  const buildConfiguration = container.get(COMMON_TYPES.BuildConfiguration);
  container.bind(COMMON_TYPES.ConnectionCheckOptions, {
    timeout: 10_000,
    checkConnectionInterval: 20_000,
    pingServerUrl: buildConfiguration.quenlowPlatform.connectionCheckUrl.value,
  });
  container.bind(COMMON_TYPES.AppPlatformIdentifier, platformIdentifier);
  container.bind(COMMON_TYPES.BuildTimestamp, buildTimestamp);
  container.bind(
    CORE_TYPES.ApiClients,
    createApiClients(buildConfiguration, {
      platformIdentifier,
      maxUploadSize: () =>
        container.get(CORE_TYPES.ReduxStore).getState().files.fileUploadConfiguration
          ?.maxSizeInBytes,
    }),
  );
  createContentBindings(container);
  createSearchBindings(container);
  createUserBindings(container);
}
