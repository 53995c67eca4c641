import { createAnalyticsSaga } from '@ql/application/analytics';
import { createLinkingFrontendSaga } from '@ql/application/links';
import {
  applicationSagas,
  getSagaDependencies,
  runSideBySide,
  type SagaRow,
} from '@ql/application/start-up';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { all } from 'typed-redux-saga';

import { createAppointmentsFrontendSaga } from '../appointments';
import { createAssessmentsFrontendSaga } from '../assessments';
import { createFilesFrontendSaga } from '../files';
import { createGoalsFrontendSaga } from '../goals';
import { createChartsFrontendSaga } from '../charts';
import { createMedicationFrontendSaga } from '../medication';
import { createMessagesFrontendSaga } from '../messages';
import { createNavigationSaga } from '../navigation';
import { createPatientPlanFrontendSaga } from '../patient-plan';
import { createCommonFrontendSaga } from '../products';
import { createApplicationInfoFrontendSaga } from '../support';
import { createTodayCardsSaga } from '../today';
import { createUserFrontendSaga } from '../user';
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
  analytics: { create: createAnalyticsSaga },
  applicationInfo: { create: createApplicationInfoFrontendSaga },
  common: { create: createCommonFrontendSaga },
  navigation: { create: createNavigationSaga },
  user: { flag: 'todayCards', create: createUserFrontendSaga },
  links: { create: createLinkingFrontendSaga },
  charts: { create: createChartsFrontendSaga },
  appointments: { flag: 'appointments', create: createAppointmentsFrontendSaga },
  assessments: { flag: 'assessments', create: createAssessmentsFrontendSaga },
  patientPlan: { flag: 'patientPlan', create: createPatientPlanFrontendSaga },
  goals: { flag: 'goals', create: createGoalsFrontendSaga },
  files: { flag: 'files', create: createFilesFrontendSaga },
  messages: { flag: 'messages', create: createMessagesFrontendSaga },
  medication: { flag: 'medication', create: createMedicationFrontendSaga },
  todayCards: { flag: 'todayCards', create: createTodayCardsSaga },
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
