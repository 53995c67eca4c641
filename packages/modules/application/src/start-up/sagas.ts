import type { ModuleFlag } from '@ql/core/build-configuration';
import { all, type SagaGenerator } from 'typed-redux-saga';

import { applicationInfoSaga } from '../app-info';
import { assessmentsSaga } from '../assessments';
import { connectivitySaga } from '../connectivity';
import { contentSaga } from '../content';
import { daySaga } from '../day';
import { diariesSaga } from '../diaries';
import { filesSaga } from '../files';
import { goalsSaga } from '../goals';
import { medicationSaga } from '../medication';
import { messageSaga } from '../messages';
import { notificationSaga } from '../notifications';
import { synchronisationSaga } from '../outbox';
import { patientPlanSaga, tasksSaga } from '../patient-plan';
import { commonSaga } from '../products';
import { programmesSaga } from '../programmes';
import { searchSaga } from '../search';
import { authenticationSaga, standaloneAuthenticationSaga } from '../sign-in';
import { errorsSaga } from '../support';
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
  applicationInfo: { run: applicationInfoSaga },
  common: { run: commonSaga },
  content: { run: contentSaga },
  errors: { run: errorsSaga },
  connectivity: { run: connectivitySaga },
  notifications: { run: notificationSaga },
  user: { run: userSaga },
  assessments: { flag: 'assessments', run: assessmentsSaga },
  diaries: { run: diariesSaga },
  files: { flag: 'files', run: filesSaga },
  goals: { flag: 'goals', run: goalsSaga },
  medication: { flag: 'medication', run: medicationSaga },
  messages: { flag: 'messages', run: messageSaga },
  patientPlan: { flag: 'patientPlan', run: patientPlanSaga },
  programmes: { flag: 'programmes', run: programmesSaga },
  search: { flag: 'search', run: searchSaga },
  synchronisation: { flag: 'synchronisation', run: synchronisationSaga },
  tasks: { flag: 'tasks', run: tasksSaga },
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
