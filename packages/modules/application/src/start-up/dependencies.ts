import type { ApiClients } from '@ql/api/clients';
import type { BuildConfiguration } from '@ql/core/build-configuration';
import {
  COMMON_TYPES,
  CONTENT_TYPES,
  CORE_TYPES,
  LINKING_TYPES,
  NOTIFICATION_TYPES,
  SEARCH_TYPES,
  type Container,
} from '@ql/core/container';
import type { Clock } from '@ql/core/dates';
import type { AppPlatformIdentifier } from '@ql/domain/external-apps';
import type { Database } from '@ql/persistence/database';

import type { ContentService } from '../content';
import type { LinkHandler } from '../links';
import type { NotificationRemovalHandler, OSNotificationFactory } from '../notifications';
import type { SearchService } from '../search';

/** How the platform is asked whether it can be reached. */
export interface ConnectionCheckOptions {
  readonly pingServerUrl: string;
  readonly timeout: number;
  readonly checkConnectionInterval: number;
}

declare module '@ql/core/container' {
  interface Bindings {
    ConnectionCheckOptions: ConnectionCheckOptions;
  }
}

/** What every workflow may need; all of them get the same record. */
export interface SagaDependencies {
  readonly database: Database;
  readonly clock: Clock;
  readonly apiClients: ApiClients;
  readonly buildConfiguration: BuildConfiguration;
  readonly contentService: ContentService;
  readonly searchService: SearchService;
  readonly connectionCheckOptions: ConnectionCheckOptions;
  readonly platformIdentifier: AppPlatformIdentifier;
  readonly notificationRemovalHandlers: readonly NotificationRemovalHandler[];
  readonly osNotificationFactories: readonly OSNotificationFactory[];
  /** In the order in which they are asked. */
  readonly linkHandlers: readonly LinkHandler[];
}

export const getSagaDependencies = (container: Container): SagaDependencies => ({
  database: container.get(CORE_TYPES.Database),
  clock: container.get(COMMON_TYPES.Clock),
  apiClients: container.get(CORE_TYPES.ApiClients),
  buildConfiguration: container.get(COMMON_TYPES.BuildConfiguration),
  contentService: container.get(CONTENT_TYPES.ContentService),
  searchService: container.get(SEARCH_TYPES.SearchService),
  connectionCheckOptions: container.get(COMMON_TYPES.ConnectionCheckOptions),
  platformIdentifier: container.get(COMMON_TYPES.AppPlatformIdentifier),
  notificationRemovalHandlers: container.getAll(NOTIFICATION_TYPES.NotificationRemovalHandlers),
  osNotificationFactories: container.getAll(NOTIFICATION_TYPES.OSNotificationFactories),
  linkHandlers: container.getAll(LINKING_TYPES.LinkHandlers),
});
