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
import { diariesFrontendSaga } from '../diaries';
import { externalAppsFrontendSaga } from '../external-apps';
import { filesFrontendSaga } from '../files';
import { goalsFrontendSaga } from '../goals';
import { chartsFrontendSaga } from '../charts';
import { measuresFrontendSaga } from '../measurements';
import { medicationFrontendSaga } from '../medication';
import { messagesFrontendSaga } from '../messages';
import { navigationSaga } from '../navigation';
import { patientPlanFrontendSaga } from '../patient-plan';
import { commonFrontendSaga } from '../products';
import { programmesFrontendSaga } from '../programmes';
import { applicationInfoFrontendSaga } from '../support';
import { symptomTrackersFrontendSaga } from '../symptom-trackers';
import { todayCardsSaga } from '../today';
import { trackingDiariesFrontendSaga } from '../tracking-diaries';
import { userFrontendSaga } from '../user';
import type { EditionConfig } from './edition';

/** The workflows of the screens. They start in this order, and before those without a screen. */
export const frontendSagas = {
  analytics: { run: analyticsSaga },
  applicationInfo: { run: applicationInfoFrontendSaga },
  common: { run: commonFrontendSaga },
  navigation: { run: navigationSaga },
  user: { flag: 'todayCards', run: userFrontendSaga },
  links: { run: linkingFrontendSaga },
  charts: { run: chartsFrontendSaga },
  appointments: { flag: 'appointments', run: appointmentsFrontendSaga },
  assessments: { flag: 'assessments', run: assessmentsFrontendSaga },
  diaries: { run: diariesFrontendSaga },
  patientPlan: { flag: 'patientPlan', run: patientPlanFrontendSaga },
  externalApps: { flag: 'externalApps', run: externalAppsFrontendSaga },
  files: { flag: 'files', run: filesFrontendSaga },
  goals: { flag: 'goals', run: goalsFrontendSaga },
  messages: { flag: 'messages', run: messagesFrontendSaga },
  measures: { flag: 'measures', run: measuresFrontendSaga },
  medication: { flag: 'medication', run: medicationFrontendSaga },
  mentalDuradu: { flag: 'mentalDuradu', run: symptomTrackersFrontendSaga },
  programmes: { flag: 'programmes', run: programmesFrontendSaga },
  trackingDiaries: { flag: 'trackingDiaries', run: trackingDiariesFrontendSaga },
  todayCards: { flag: 'todayCards', run: todayCardsSaga },
} satisfies Readonly<Record<string, SagaRow>>;

type EditionSagas = Pick<EditionConfig, 'sagas'>;

/** They run until the process ends, or until an error escapes one of them. */
export function runSagas({ sagas }: EditionSagas) {
  console.log('🚀 Running sagas');
  const container = getGlobalContainer();
  container.get(COMMON_TYPES.SagaMiddleware).run(function* rootSaga() {
    const dependencies = getSagaDependencies(container);
    yield* all([
      runSideBySide(frontendSagas, dependencies),
      runSideBySide(applicationSagas, dependencies),
      ...sagas.map((run) => run(dependencies)),
    ]);
  });
}
