import type { ModuleFlag } from '@ql/core/build-configuration';
import { all, type SagaGenerator } from 'typed-redux-saga';

import { createApplicationInfoSaga } from '../app-info';
import { createAssessmentsSaga } from '../assessments';
import { createConnectivityMonitor } from '../connectivity';
import { createNotificationSaga } from '../notifications';
import { createSynchronisationSaga } from '../outbox';
import { createCommonSaga } from '../products';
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
  errors: { create: createErrorsSaga },
  connectivity: { create: createConnectivityMonitor },
  notifications: { create: createNotificationSaga },
  user: { create: createUserSaga },
  assessments: { flag: 'assessments', create: createAssessmentsSaga },
  synchronisation: { flag: 'synchronisation', create: createSynchronisationSaga },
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
