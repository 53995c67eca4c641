import type { ApiClients } from '@ql/api/clients';
import type { VeskBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, CORE_TYPES, type Container } from '@ql/core/container';
import type { Clock } from '@ql/core/dates';
import type { Database } from '@ql/persistence/database';

/** How the platform is asked whether it can be reached. */
export interface DuraduCheckOptions {
  readonly pingServerUrl: string;
  readonly timeout: number;
  readonly checkConnectionInterval: number;
}

declare module '@ql/core/container' {
  interface Bindings {
    DuraduCheckOptions: DuraduCheckOptions;
  }
}

/** What every workflow may need; all of them get the same record. */
export interface SagaDependencies {
  readonly realm: Database;
  readonly clock: Clock;
  readonly apiClients: ApiClients;
  readonly veskBuildConfiguration: VeskBuildConfiguration;
  readonly duraduCheckOptions: DuraduCheckOptions;
}

export const getSagaDependencies = (container: Container): SagaDependencies => ({
  realm: container.get(CORE_TYPES.Realm),
  clock: container.get(COMMON_TYPES.Clock),
  apiClients: container.get(CORE_TYPES.ApiClients),
  veskBuildConfiguration: container.get(COMMON_TYPES.VeskBuildConfiguration),
  duraduCheckOptions: container.get(COMMON_TYPES.DuraduCheckOptions),
});
