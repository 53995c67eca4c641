import { combineReducers, type Action, type Reducer } from 'redux';

import { appInfoReducer } from '../app-info';
import { appointmentsReducer } from '../appointments';
import { assessmentsReducer } from '../assessments';
import { chartsFrontendReducer } from '../charts';
import { contentReducer } from '../content';
import { dayReducer } from '../day';
import { diariesReducer } from '../diaries';
import { episodesReducer } from '../episodes';
import { basicExerciseReducer, exercisesReducer } from '../exercises';
import { externalAppsReducer } from '../external-apps';
import { failuresReducer } from '../failures';
import { filesReducer } from '../files';
import { goalsReducer } from '../goals';
import { involuntaryEventsReducer } from '../involuntary-events';
import { measuresReducer } from '../measurements';
import { medicationReducer } from '../medication';
import { messageReducer } from '../messages';
import { networkReducer } from '../network';
import { notificationsReducer } from '../notifications';
import { synchronisationReducer } from '../outbox';
import { patientPlanReducer, tasksReducer } from '../patient-plan';
import { commonReducer } from '../products';
import { programmesReducer } from '../programmes';
import { configReducer } from '../remote-configuration';
import { authenticationActions, authenticationReducer } from '../sign-in';
import { cbtSymptomTrackerReducer } from '../symptom-trackers';
import { trackingDiariesReducer } from '../tracking-diaries';
import { transanalIrrigationReducer } from '../transanal-irrigations';
import { userReducer } from '../user';

export const rootReducers = {
  appInfo: appInfoReducer,
  appointments: appointmentsReducer,
  assessments: assessmentsReducer,
  authentication: authenticationReducer,
  basicExercise: basicExerciseReducer,
  common: commonReducer,
  config: configReducer,
  content: contentReducer,
  day: dayReducer,
  diaries: diariesReducer,
  episodes: episodesReducer,
  exercises: exercisesReducer,
  externalApps: externalAppsReducer,
  failures: failuresReducer,
  files: filesReducer,
  goals: goalsReducer,
  involuntaryEvents: involuntaryEventsReducer,
  measures: measuresReducer,
  medication: medicationReducer,
  mentalDuradu: cbtSymptomTrackerReducer,
  message: messageReducer,
  network: networkReducer,
  notification: notificationsReducer,
  patientPlan: patientPlanReducer,
  programmes: programmesReducer,
  synchronisation: synchronisationReducer,
  tasks: tasksReducer,
  trackingDiaries: trackingDiariesReducer,
  transanalIrrigations: transanalIrrigationReducer,
  user: userReducer,
  chartsFrontend: chartsFrontendReducer,
} satisfies Readonly<Record<string, Reducer>>;

export type InjectedReducers = Readonly<Record<string, Reducer>>;

type Slices = Partial<RootState>;

/** These belong to the phone. All others belong to the patient, and go when the patient signs out. */
const slicesOfPhone = ({ appInfo, authentication, config, day, network }: Slices): Slices => ({
  appInfo,
  authentication,
  config,
  day,
  network,
});

export function createRootReducer(injected: InjectedReducers = {}) {
  const reducers: typeof rootReducers = { ...rootReducers, ...injected };
  const reduce = combineReducers(reducers);
  return (state: Slices = {}, action: Action) =>
    reduce(authenticationActions.logout.success.is(action) ? slicesOfPhone(state) : state, action);
}

export type RootState = {
  readonly [Name in keyof typeof rootReducers]: ReturnType<(typeof rootReducers)[Name]>;
};
