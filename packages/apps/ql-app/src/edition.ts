import { apiClientFactories } from '@ql/api/clients';
import { attachmentDeserialisers } from '@ql/api/messages';
import { snoozeAndAmendScheduleNotificationCustomActionsGroup } from '@ql/application/notifications';
import { getString } from '@ql/core/build-configuration';
import { AppPlatformIdentifier } from '@ql/domain/external-apps';
import { periodicFrequencySerialisationConfig } from '@ql/domain/patient-plan';
import { goalsInformationCardScreenConfig } from '@ql/frontend/goals';
import { attachmentFrontendConfigs } from '@ql/frontend/messages';
import { RootNavigator } from '@ql/frontend/shell';
import { loginHelpInformationCardScreenConfig } from '@ql/frontend/sign-in';
import type { EditionConfig } from '@ql/frontend/start-up';
import { insecureDeviceWarningInformationCardScreenConfig } from '@ql/frontend/support';
import { createTheme, themePrimitives } from '@ql/frontend/theme';
import { todayCardReducer } from '@ql/frontend/today';

import { assessmentQuenlowAppConfig } from './assessments';
import { diaryQuenlowAppConfig } from './diaries';
import { qLAppSaga } from './episodes';
import { qlAppIntroInformationCardScreenConfig } from './introduction';
import { linkHandlers } from './links';
import { measurementQuenlowAppConfig } from './measurements';
import { medicationDataFactories } from './medication';
import { taskQuenlowAppConfig } from './patient-plan';
import { programmeQuenlowAppConfig } from './programmes';
import { quickLinkButtons } from './quick-links';
import { trackingDiaryQuenlowAppConfig } from './tracking-diaries';

export const edition: EditionConfig = {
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
    goalsInformationCardScreenConfig,
    insecureDeviceWarningInformationCardScreenConfig,
    loginHelpInformationCardScreenConfig,
    qlAppIntroInformationCardScreenConfig,
  ],
  medicationDataFactories,
  attachmentDeserialisers,
  attachmentFrontendConfigs,
  exercisePlanTypes: [],
  exercisePlanSerialisationConfig: new Map(),
  exercisePlanFrontendConfigs: new Map(),
  exerciseTypes: [],
  exerciseSerialisationConfig: new Map(),
  exerciseFrontendConfigs: new Map(),
  frequencySerialisationConfigs: new Set([periodicFrequencySerialisationConfig]),
  involuntaryEventTypes: [],
  involuntaryEventTypeFrontendConfigs: new Map(),
  involuntaryEventTypeSerialisationConfigs: new Map(),
  transanalIrrigationTypes: [],
  transanalIrrigationTypeSerialisationConfigs: new Map(),
  transanalIrrigationTypeFrontendConfigs: new Map(),
  quickLinkButtons,
  theme: createTheme(themePrimitives),
  sagas: [qLAppSaga],
  appSpecificAndroidNotificationChannelCreators: [],
  appSpecificOSNotificationFactories: [],
  appSpecificIOSNotificationCategories: [snoozeAndAmendScheduleNotificationCustomActionsGroup],
  appSpecificReducers: new Map([['todayCards', todayCardReducer]]),
  linkHandlers,
  appSpecificDevTools: [],
  externalApps: [],
  RootNavigator: RootNavigator,
};
