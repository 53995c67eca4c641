import type { ModuleFlag } from '@ql/core/build-configuration';
import { all, type SagaGenerator } from 'typed-redux-saga';

import { applicationInfoSaga } from '../app-info';
import { assessmentsSaga } from '../assessments';
import { connectivitySaga } from '../connectivity';
import { contentSaga } from '../content';
import { filesSaga } from '../files';
import { goalsSaga } from '../goals';
import { medicationSaga } from '../medication';
import { messageSaga } from '../messages';
import { notificationSaga } from '../notifications';
import { synchronisationSaga } from '../outbox';
import { patientPlanSaga, tasksSaga } from '../patient-plan';
import { commonSaga } from '../products';
import { searchSaga } from '../search';
import { authenticationSaga, standaloneAuthenticationSaga } from '../sign-in';
import { errorsSaga } from '../support';
import { userSaga } from '../user';
import type { SagaDependencies } from './dependencies';

type ApplicationSagaName =
  | 'applicationInfo'
  | 'common'
  | 'content'
  | 'diaries'
  | 'errors'
  | 'connectivity'
  | 'notifications'
  | 'user'
  | 'assessments'
  | 'basicExercises'
  | 'episodes'
  | 'exercises'
  | 'externalApps'
  | 'files'
  | 'goals'
  | 'involuntaryEvents'
  | 'measures'
  | 'medication'
  | 'mentalDuradu'
  | 'messages'
  | 'patientPlan'
  | 'programmes'
  | 'search'
  | 'synchronisation'
  | 'tasks'
  | 'trackingDiaries'
  | 'transanalIrrigation'
  | 'authentication';

export interface SagaRow {
  /** Without this module in the build the workflow does not run. */
  readonly flag?: ModuleFlag;
  readonly create: (dependencies: SagaDependencies) => { run(): Generator };
}

/** They start in this order. */
export const applicationSagas = {
  applicationInfo: { create: applicationInfoSaga },
  common: { create: commonSaga },
  content: { create: contentSaga },
  errors: { create: errorsSaga },
  connectivity: { create: connectivitySaga },
  notifications: { create: notificationSaga },
  user: { create: userSaga },
  assessments: { flag: 'assessments', create: assessmentsSaga },
  files: { flag: 'files', create: filesSaga },
  goals: { flag: 'goals', create: goalsSaga },
  medication: { flag: 'medication', create: medicationSaga },
  messages: { flag: 'messages', create: messageSaga },
  patientPlan: { flag: 'patientPlan', create: patientPlanSaga },
  search: { flag: 'search', create: searchSaga },
  synchronisation: { flag: 'synchronisation', create: synchronisationSaga },
  tasks: { flag: 'tasks', create: tasksSaga },
  authentication: {
    create: (dependencies) =>
      dependencies.buildConfiguration.isStandaloneApp
        ? standaloneAuthenticationSaga(dependencies)
        : authenticationSaga(dependencies),
  },
} satisfies Partial<Record<ApplicationSagaName, SagaRow>>;

/** Runs the workflows side by side; an error that escapes one of them ends them all. */
export function* runSideBySide(
  rows: Readonly<Record<string, SagaRow>>,
  dependencies: SagaDependencies,
): SagaGenerator<void> {
  const { moduleFlags } = dependencies.buildConfiguration;
  const enabled = Object.values(rows).filter(({ flag }) => !flag || moduleFlags[flag]);
  const workflows = enabled.map(({ create }) => create(dependencies));
  yield* all(workflows.map((workflow) => workflow.run()));
}
