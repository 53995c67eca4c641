import { snoozeAndAmendButtons } from '@ql/application/notifications';
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { AppPlatformIdentifier } from '@ql/domain/external-apps';
import { RootNavigator } from '@ql/frontend/shell';
import type { EditionConfig } from '@ql/frontend/start-up';
import { createTheme, themePrimitives } from '@ql/frontend/theme';
import { todayCardReducer } from '@ql/frontend/today';

import { catalogue } from './catalogue';
import { developerTools } from './developer-tools';
import { qLAppSaga } from './episodes';
import { legalInformation } from './legal';
import { linkHandlers } from './links';
import { medicationDataFactories } from './medication';
import { quickLinkButtons } from './quick-links';

export const edition: EditionConfig = {
  platformIdentifier: AppPlatformIdentifier.Quenlow,
  buildTimestamp: getBuildConfiguration().buildTimestamp,
  catalogue: () => catalogue,
  medicationData: medicationDataFactories,
  quickLinks: quickLinkButtons,
  links: linkHandlers,
  androidNotificationChannels: [],
  notificationFactories: [],
  iosNotificationCategories: [snoozeAndAmendButtons],
  sagas: [qLAppSaga],
  reducers: new Map([['todayCards', todayCardReducer]]),
  developerTools,
  legalInformation,
  theme: createTheme(themePrimitives),
  RootNavigator,
};
