import type { ModuleFlag } from '@ql/core/build-configuration';
import { all, type SagaGenerator } from 'typed-redux-saga';

import { applicationInfoSaga } from '../app-info';
import { assessmentsSaga } from '../assessments';
import { connectivitySaga } from '../connectivity';
import { contentSaga } from '../content';
import { daySaga } from '../day';
import { diariesSaga } from '../diaries';
import { episodesSaga } from '../episodes';
import { basicExercisesSaga, exercisesSaga } from '../exercises';
import { externalAppsSaga } from '../external-apps';
import { filesSaga } from '../files';
import { goalsSaga } from '../goals';
import { involuntaryEventsSaga } from '../involuntary-events';
import { measuresSaga } from '../measurements';
import { medicationSaga } from '../medication';
import { messageSaga } from '../messages';
import { notificationSaga } from '../notifications';
import { synchronisationSaga } from '../outbox';
import { patientPlanSaga, tasksSaga } from '../patient-plan';
import { printingSaga } from '../printing';
import { commonSaga } from '../products';
import { programmesSaga } from '../programmes';
import { searchSaga } from '../search';
import { authenticationSaga, firstScreenSaga, standaloneAuthenticationSaga } from '../sign-in';
import { errorsSaga } from '../support';
import { symptomTrackersSaga } from '../symptom-trackers';
import { trackingDiariesSaga } from '../tracking-diaries';
import { transanalIrrigationsSaga } from '../transanal-irrigations';
import { userSaga } from '../user';
import type { SagaDependencies } from './dependencies';

export interface SagaRow {
  /** Without this module in the build the workflow does not run. */
  readonly flag?: ModuleFlag;
  readonly run: (dependencies: SagaDependencies) => Generator;
}

/** They start in this order. */
export const applicationSagas = {
  day: { run: daySaga },
  firstScreen: { run: firstScreenSaga },
  applicationInfo: { run: applicationInfoSaga },
  common: { run: commonSaga },
  content: { run: contentSaga },
  errors: { run: errorsSaga },
  connectivity: { run: connectivitySaga },
  notifications: { run: notificationSaga },
  user: { run: userSaga },
  assessments: { flag: 'assessments', run: assessmentsSaga },
  diaries: { run: diariesSaga },
  episodes: { flag: 'episodes', run: episodesSaga },
  basicExercises: { flag: 'basicExercises', run: basicExercisesSaga },
  exercises: { flag: 'exercises', run: exercisesSaga },
  externalApps: { flag: 'externalApps', run: externalAppsSaga },
  files: { flag: 'files', run: filesSaga },
  goals: { flag: 'goals', run: goalsSaga },
  involuntaryEvents: { flag: 'involuntaryEvents', run: involuntaryEventsSaga },
  measures: { flag: 'measures', run: measuresSaga },
  medication: { flag: 'medication', run: medicationSaga },
  mentalDuradu: { flag: 'mentalDuradu', run: symptomTrackersSaga },
  messages: { flag: 'messages', run: messageSaga },
  patientPlan: { flag: 'patientPlan', run: patientPlanSaga },
  printing: { run: printingSaga },
  programmes: { flag: 'programmes', run: programmesSaga },
  search: { flag: 'search', run: searchSaga },
  synchronisation: { flag: 'synchronisation', run: synchronisationSaga },
  tasks: { flag: 'tasks', run: tasksSaga },
  trackingDiaries: { flag: 'trackingDiaries', run: trackingDiariesSaga },
  transanalIrrigation: { flag: 'transanalIrrigation', run: transanalIrrigationsSaga },
  authentication: {
    run: (dependencies) =>
      dependencies.buildConfiguration.isStandaloneApp
        ? standaloneAuthenticationSaga(dependencies)
        : authenticationSaga(dependencies),
  },
} satisfies Readonly<Record<string, SagaRow>>;

/** Runs the workflows side by side; an error that escapes one of them ends them all. */
export function* runSideBySide(
  rows: Readonly<Record<string, SagaRow>>,
  dependencies: SagaDependencies,
): SagaGenerator<void> {
  const { moduleFlags } = dependencies.buildConfiguration;
  const enabled = Object.values(rows).filter(({ flag }) => !flag || moduleFlags[flag]);
  yield* all(enabled.map(({ run }) => run(dependencies)));
}
