import type { ModuleFlag } from '@ql/core/build-configuration';
import { all, type SagaGenerator } from 'typed-redux-saga';

import { createApplicationInfoSaga } from '../app-info';
import { createAssessmentsSaga } from '../assessments';
import { createConnectivityMonitor } from '../connectivity';
import { createContentSaga } from '../content';
import { createFilesSaga } from '../files';
import { createGoalsSaga } from '../goals';
import { createMedicationSaga } from '../medication';
import { createMessageSaga } from '../messages';
import { createNotificationSaga } from '../notifications';
import { createSynchronisationSaga } from '../outbox';
import { createPatientPlanSaga, createTasksSaga } from '../patient-plan';
import { createCommonSaga } from '../products';
import { createSearchSaga } from '../search';
import { createAuthenticationSaga, createStandaloneAuthenticationSaga } from '../sign-in';
import { createErrorsSaga } from '../support';
import { createUserSaga } from '../user';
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
  applicationInfo: { create: createApplicationInfoSaga },
  common: { create: createCommonSaga },
  content: { create: createContentSaga },
  errors: { create: createErrorsSaga },
  connectivity: { create: createConnectivityMonitor },
  notifications: { create: createNotificationSaga },
  user: { create: createUserSaga },
  assessments: { flag: 'assessments', create: createAssessmentsSaga },
  files: { flag: 'files', create: createFilesSaga },
  goals: { flag: 'goals', create: createGoalsSaga },
  medication: { flag: 'medication', create: createMedicationSaga },
  messages: { flag: 'messages', create: createMessageSaga },
  patientPlan: { flag: 'patientPlan', create: createPatientPlanSaga },
  search: { flag: 'search', create: createSearchSaga },
  synchronisation: { flag: 'synchronisation', create: createSynchronisationSaga },
  tasks: { flag: 'tasks', create: createTasksSaga },
  authentication: {
    create: (dependencies) =>
      dependencies.veskBuildConfiguration.isStandaloneApp
        ? createStandaloneAuthenticationSaga(dependencies)
        : createAuthenticationSaga(dependencies),
  },
} satisfies Partial<Record<ApplicationSagaName, SagaRow>>;

/** Runs the workflows side by side; an error that escapes one of them ends them all. */
export function* runSideBySide(
  rows: Readonly<Record<string, SagaRow>>,
  dependencies: SagaDependencies,
): SagaGenerator<void> {
  const { moduleFlags } = dependencies.veskBuildConfiguration;
  const enabled = Object.values(rows).filter(({ flag }) => !flag || moduleFlags[flag]);
  const workflows = enabled.map(({ create }) => create(dependencies));
  yield* all(workflows.map((workflow) => workflow.run()));
}
