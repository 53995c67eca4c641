import { analyticsSaga } from '@ql/application/analytics';
import { linkingFrontendSaga } from '@ql/application/links';
import {
  applicationSagas,
  getSagaDependencies,
  runSideBySide,
  type SagaRow,
} from '@ql/application/start-up';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { all } from 'typed-redux-saga';

import { appointmentsFrontendSaga } from '../appointments';
import { assessmentsFrontendSaga } from '../assessments';
import { filesFrontendSaga } from '../files';
import { goalsFrontendSaga } from '../goals';
import { chartsFrontendSaga } from '../charts';
import { medicationFrontendSaga } from '../medication';
import { messagesFrontendSaga } from '../messages';
import { navigationSaga } from '../navigation';
import { patientPlanFrontendSaga } from '../patient-plan';
import { commonFrontendSaga } from '../products';
import { applicationInfoFrontendSaga } from '../support';
import { todayCardsSaga } from '../today';
import { userFrontendSaga } from '../user';
import type { EditionConfig } from './edition';

type FrontendSagaName =
  | 'analytics'
  | 'applicationInfo'
  | 'common'
  | 'diaries'
  | 'navigation'
  | 'user'
  | 'links'
  | 'charts'
  | 'appointments'
  | 'assessments'
  | 'patientPlan'
  | 'externalApps'
  | 'files'
  | 'goals'
  | 'measures'
  | 'medication'
  | 'mentalDuradu'
  | 'messages'
  | 'programmes'
  | 'tasks'
  | 'todayCards'
  | 'trackingDiaries';

/** The workflows of the screens. They start in this order, and before those without a screen. */
export const frontendSagas = {
  analytics: { create: analyticsSaga },
  applicationInfo: { create: applicationInfoFrontendSaga },
  common: { create: commonFrontendSaga },
  navigation: { create: navigationSaga },
  user: { flag: 'todayCards', create: userFrontendSaga },
  links: { create: linkingFrontendSaga },
  charts: { create: chartsFrontendSaga },
  appointments: { flag: 'appointments', create: appointmentsFrontendSaga },
  assessments: { flag: 'assessments', create: assessmentsFrontendSaga },
  patientPlan: { flag: 'patientPlan', create: patientPlanFrontendSaga },
  goals: { flag: 'goals', create: goalsFrontendSaga },
  files: { flag: 'files', create: filesFrontendSaga },
  messages: { flag: 'messages', create: messagesFrontendSaga },
  medication: { flag: 'medication', create: medicationFrontendSaga },
  todayCards: { flag: 'todayCards', create: todayCardsSaga },
} satisfies Partial<Record<FrontendSagaName, SagaRow>>;

type EditionSagas = Pick<EditionConfig, 'appSpecificRunnableSagaCreators'>;

/** They run until the process ends, or until an error escapes one of them. */
export function runSagas({ appSpecificRunnableSagaCreators: creators }: EditionSagas) {
  console.log('🚀 Running sagas');
  const container = getGlobalContainer();
  container.get(COMMON_TYPES.SagaMiddleware).run(function* rootSaga() {
    const dependencies = getSagaDependencies(container);
    yield* all([
      runSideBySide(frontendSagas, dependencies),
      runSideBySide(applicationSagas, dependencies),
      ...creators.map((create) => create(dependencies).run()),
    ]);
  });
}
