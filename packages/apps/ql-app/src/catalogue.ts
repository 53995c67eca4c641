import { attachmentDeserialisers } from '@ql/api/messages';
import { periodicFrequencySerialisationConfig } from '@ql/api/patient-plan';
import { diaryInformationCardScreenConfig } from '@ql/frontend/diaries';
import { goalsInformationCardScreenConfig } from '@ql/frontend/goals';
import { attachmentFrontendConfigs } from '@ql/frontend/messages';
import { programmesInformationCardScreenConfig } from '@ql/frontend/programmes';
import { loginHelpInformationCardScreenConfig } from '@ql/frontend/sign-in';
import type { Catalogue } from '@ql/frontend/start-up';
import { insecureDeviceWarningInformationCardScreenConfig } from '@ql/frontend/support';
import { symptomTrackerInformationCardScreenConfig } from '@ql/frontend/symptom-trackers';
import { trackingDiaryInformationCardScreenConfig } from '@ql/frontend/tracking-diaries';

import { chartsOf } from './assessment-charts';
import { assessments } from './assessments';
import { diaries, diaryEntries, diaryPdfs } from './diaries';
import { qlAppIntroInformationCardScreenConfig } from './introduction';
import { externalApps } from './external-apps';
import { transanalIrrigations } from './irrigations';
import { involuntaryEvents } from './key-symptoms';
import { measurements } from './measurements';
import { patientTasks } from './patient-plan';
import { programmePlans, programmeTasks } from './programmes';
import { trackingDiaries, trackingDiaryEntries, trackingDiaryPdfs } from './tracking-diaries';

export const catalogue: Catalogue = {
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
  externalApps,
};
