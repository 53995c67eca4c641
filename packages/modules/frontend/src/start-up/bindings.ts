import { createNotificationBindings } from '@ql/application/notifications';
import { createApplicationBindings } from '@ql/application/start-up';
import { CORE_TYPES, FRONTEND_TYPES, getGlobalContainer, LINKING_TYPES } from '@ql/core/container';
import type { AvailableChart } from '@ql/state/charts';
import type { ComponentType } from 'react';

import type { EditionConfig } from './edition';

declare module '@ql/core/container' {
  interface Bindings {
    AppSpecificDevTools: readonly ComponentType[];
    /** By the type of questionnaire, under the name "assessments". */
    Charts: () => ReadonlyMap<{ readonly key: string }, AvailableChart>;
  }
}

/** What workflows and screens find in the container. */
export function populateContainer(config: EditionConfig) {
  const container = getGlobalContainer();
  createApplicationBindings(container, config);
  createNotificationBindings(
    container,
    config.theme.notifications,
    config.androidNotificationChannels,
    config.notificationFactories,
    config.iosNotificationCategories,
  );
  for (const handler of config.links) container.bind(LINKING_TYPES.LinkHandlers, handler);
  container.bind(FRONTEND_TYPES.QuickLinkButtons, config.quickLinks);
  container.bind(CORE_TYPES.AppSpecificDevTools, config.developerTools);
  container.bind(FRONTEND_TYPES.Theme, config.theme);
  container.bind(FRONTEND_TYPES.LegalInformation, config.legalInformation);
  container.bind(FRONTEND_TYPES.Charts, () => config.catalogue().assessmentCharts, 'assessments');
}
