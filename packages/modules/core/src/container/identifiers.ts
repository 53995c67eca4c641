import { createIdentifiers } from './container';

export const COMMON_TYPES = createIdentifiers(
  'Clock',
  'ConnectionCheckOptions',
  'SagaMiddleware',
  'BuildConfiguration',
  'AppPlatformIdentifier',
  'BuildTimestamp',
);

export const CORE_TYPES = createIdentifiers(
  'Database',
  'ReduxStore',
  'ApiClients',
  'AppSpecificDevTools',
);

export const FRONTEND_TYPES = createIdentifiers(
  'TodayCardCarouselNextCardFunction',
  'QuickLinkButtons',
  'NavigationContainerRef',
  'HasNavigatorContainingHomeScreenBeenRendered',
  'Theme',
  'LegalInformation',
  'Charts',
);

export const NOTIFICATION_TYPES = createIdentifiers(
  'NotificationRemovalHandlers',
  'AndroidNotificationChannelCreators',
  'OSNotificationFactories',
  'IOSNotificationCategory',
);

export const LINKING_TYPES = createIdentifiers('LinkHandlers');

export const CONTENT_TYPES = createIdentifiers('ContentService', 'ArticleHtmlFactory');

export const SEARCH_TYPES = createIdentifiers('SearchService');

export const USER_TYPES = createIdentifiers('QuarroRedirectURL', 'QuarroSecurityScope');
