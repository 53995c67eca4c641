import { attachmentDeserialisers } from '@ql/api/messages';
import { periodicFrequencySerialisationConfig } from '@ql/api/patient-plan';
import { diaryHelp } from '@ql/frontend/diaries';
import { goalsHelp } from '@ql/frontend/goals';
import { attachmentLooks } from '@ql/frontend/messages';
import { programmesHelp } from '@ql/frontend/programmes';
import { loginHelp } from '@ql/frontend/sign-in';
import type { Catalogue } from '@ql/frontend/start-up';
import { insecureDeviceHelp } from '@ql/frontend/support';
import { symptomTrackerHelp } from '@ql/frontend/symptom-trackers';
import { trackingDiaryHelp } from '@ql/frontend/tracking-diaries';

import { chartsOf } from './assessment-charts';
import { assessments } from './assessments';
import { diaries, diaryEntries, diaryPdfs } from './diaries';
import { appIntroHelp } from './introduction';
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
    diaryHelp,
    goalsHelp,
    insecureDeviceHelp,
    loginHelp,
    appIntroHelp,
    programmesHelp,
    symptomTrackerHelp,
    trackingDiaryHelp,
  ],
  attachmentDeserialisers,
  attachments: attachmentLooks,
  externalApps,
};
