import { apiClientFactories } from '@ql/api/clients';
import { getString } from '@ql/core/build-configuration';
import { AppPlatformIdentifier } from '@ql/domain/external-apps';
import { QuenlowAppRootStackNavigator } from '@ql/frontend/shell';
import type { EditionConfig } from '@ql/frontend/start-up';
import { QLTheme, QLThemePrimitives } from '@ql/frontend/theme';

import { assessmentQuenlowAppConfig } from './assessments';
import { diaryQuenlowAppConfig } from './diaries';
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
  informationCardScreenConfigs: [],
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
  appSpecificRunnableSagaCreators: [],
  appSpecificAndroidNotificationChannelCreators: [],
  appSpecificOSNotificationFactories: [],
  appSpecificIOSNotificationCategories: [],
  appSpecificReducers: new Map(),
  linkHandlers: [],
  appSpecificDevTools: [],
  externalApps: [],
  RootNavigator: QuenlowAppRootStackNavigator,
};
