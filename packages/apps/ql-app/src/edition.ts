import { apiClientFactories } from '@ql/api/clients';
import { attachmentDeserialisers } from '@ql/api/messages';
import { periodicFrequencySerialisationConfig } from '@ql/api/patient-plan';
import { snoozeAndAmendScheduleNotificationCustomActionsGroup } from '@ql/application/notifications';
import { getString } from '@ql/core/build-configuration';
import { AppPlatformIdentifier } from '@ql/domain/external-apps';
import { diaryInformationCardScreenConfig } from '@ql/frontend/diaries';
import { goalsInformationCardScreenConfig } from '@ql/frontend/goals';
import { attachmentFrontendConfigs } from '@ql/frontend/messages';
import { programmesInformationCardScreenConfig } from '@ql/frontend/programmes';
import { RootNavigator } from '@ql/frontend/shell';
import { loginHelpInformationCardScreenConfig } from '@ql/frontend/sign-in';
import type { EditionConfig } from '@ql/frontend/start-up';
import { insecureDeviceWarningInformationCardScreenConfig } from '@ql/frontend/support';
import { symptomTrackerInformationCardScreenConfig } from '@ql/frontend/symptom-trackers';
import { createTheme, themePrimitives } from '@ql/frontend/theme';
import { todayCardReducer } from '@ql/frontend/today';
import { trackingDiaryInformationCardScreenConfig } from '@ql/frontend/tracking-diaries';

import { chartsOf } from './assessment-charts';
import { assessments } from './assessments';
import { developerTools } from './developer-tools';
import { diaries, diaryEntries, diaryPdfs } from './diaries';
import { qLAppSaga } from './episodes';
import { qlAppIntroInformationCardScreenConfig } from './introduction';
import { externalApps } from './external-apps';
import { transanalIrrigations } from './irrigations';
import { involuntaryEvents } from './key-symptoms';
import { legalInformation } from './legal';
import { linkHandlers } from './links';
import { measurements } from './measurements';
import { medicationDataFactories } from './medication';
import { patientTasks } from './patient-plan';
import { programmePlans, programmeTasks } from './programmes';
import { quickLinkButtons } from './quick-links';
import { trackingDiaries, trackingDiaryEntries, trackingDiaryPdfs } from './tracking-diaries';

export const edition: EditionConfig = {
  platformIdentifier: AppPlatformIdentifier.Quenlow,
  buildTimestamp: getString('BUILD_TIMESTAMP', true),
  apiClientFactories,
  assessments,
  assessmentCharts: chartsOf(assessments),
  diaries,
  diaryEntries,
  trackingDiaries,
  trackingDiaryEntries,
  pdfFactories: new Map([...diaryPdfs, ...trackingDiaryPdfs]),
  measurements,
  involuntaryEvents,
  transanalIrrigations,
  exercisePlans: [],
  exerciseSerialisationConfigs: new Map(),
  programmePlans,
  programmeTasks,
  ...patientTasks,
  frequencySerialisationConfigs: [periodicFrequencySerialisationConfig],
  informationCards: [
    diaryInformationCardScreenConfig,
    goalsInformationCardScreenConfig,
    insecureDeviceWarningInformationCardScreenConfig,
    loginHelpInformationCardScreenConfig,
    qlAppIntroInformationCardScreenConfig,
    programmesInformationCardScreenConfig,
    symptomTrackerInformationCardScreenConfig,
    trackingDiaryInformationCardScreenConfig,
  ],
  attachmentDeserialisers,
  attachments: attachmentFrontendConfigs,
  medicationData: medicationDataFactories,
  externalApps,
  quickLinks: quickLinkButtons,
  links: linkHandlers,
  androidNotificationChannels: [],
  notificationFactories: [],
  iosNotificationCategories: [snoozeAndAmendScheduleNotificationCustomActionsGroup],
  sagas: [qLAppSaga],
  reducers: new Map([['todayCards', todayCardReducer]]),
  developerTools,
  legalInformation,
  theme: createTheme(themePrimitives),
  RootNavigator,
};
