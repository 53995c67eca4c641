import { apiClientFactories } from '@ql/api/clients';
import { snoozeAndAmendScheduleNotificationCustomActionsGroup } from '@ql/application/notifications';
import { getString } from '@ql/core/build-configuration';
import { AppPlatformIdentifier } from '@ql/domain/external-apps';
import { QuenlowAppRootStackNavigator } from '@ql/frontend/shell';
import { loginHelpInformationCardScreenConfig } from '@ql/frontend/sign-in';
import type { EditionConfig } from '@ql/frontend/start-up';
import { insecureDeviceWarningInformationCardScreenConfig } from '@ql/frontend/support';
import { QLTheme, QLThemePrimitives } from '@ql/frontend/theme';
import { todayCardReducer } from '@ql/frontend/today';

import { assessmentQuenlowAppConfig } from './assessments';
import { diaryQuenlowAppConfig } from './diaries';
import { createQLAppSaga } from './episodes';
import { linkHandlers } from './links';
import { measurementQuenlowAppConfig } from './measurements';
import { taskQuenlowAppConfig } from './patient-plan';
import { programmeQuenlowAppConfig } from './programmes';
import { trackingDiaryQuenlowAppConfig } from './tracking-diaries';

export const QuenlowAppConfig: EditionConfig = {
  platformIdentifier: AppPlatformIdentifier.Quenlow,
  buildTimestamp: getString('BUILD_TIMESTAMP', true),
  ...assessmentQuenlowAppConfig,
  ...diaryQuenlowAppConfig,
  ...trackingDiaryQuenlowAppConfig,
  ...programmeQuenlowAppConfig,
  ...measurementQuenlowAppConfig,
  ...taskQuenlowAppConfig,
  apiClientFactories,
  handlebarsPrecompiledTemplatesInjector: () => {},
  informationCardScreenConfigs: [
    insecureDeviceWarningInformationCardScreenConfig,
    loginHelpInformationCardScreenConfig,
  ],
  attachmentDeserialisers: new Map(),
  attachmentFrontendConfigs: new Map(),
  exercisePlanTypes: [],
  exercisePlanSerialisationConfig: new Map(),
  exercisePlanFrontendConfigs: new Map(),
  exerciseTypes: [],
  exerciseSerialisationConfig: new Map(),
  exerciseFrontendConfigs: new Map(),
  frequencySerialisationConfigs: new Set(),
  involuntaryEventTypes: [],
  involuntaryEventTypeFrontendConfigs: new Map(),
  involuntaryEventTypeSerialisationConfigs: new Map(),
  transanalIrrigationTypes: [],
  transanalIrrigationTypeSerialisationConfigs: new Map(),
  transanalIrrigationTypeFrontendConfigs: new Map(),
  quickLinkButtons: [],
  theme: QLTheme(QLThemePrimitives),
  appSpecificRunnableSagaCreators: [createQLAppSaga],
  appSpecificAndroidNotificationChannelCreators: [],
  appSpecificOSNotificationFactories: [],
  appSpecificIOSNotificationCategories: [snoozeAndAmendScheduleNotificationCustomActionsGroup],
  appSpecificReducers: new Map([['todayCards', todayCardReducer]]),
  linkHandlers,
  appSpecificDevTools: [],
  externalApps: [],
  RootNavigator: QuenlowAppRootStackNavigator,
};
