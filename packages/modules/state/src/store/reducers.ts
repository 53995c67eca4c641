import { combineReducers, type Reducer } from 'redux';

import { appInfoReducer } from '../app-info';
import { assessmentsReducer } from '../assessments';
import { networkReducer } from '../network';
import { synchronisationReducer } from '../outbox';
import { commonReducer } from '../products';
import { authenticationReducer } from '../sign-in';
import { userReducer } from '../user';

type SliceName =
  | 'appInfo'
  | 'appointments'
  | 'assessments'
  | 'authentication'
  | 'basicExercise'
  | 'common'
  | 'config'
  | 'content'
  | 'diaries'
  | 'episodes'
  | 'exercises'
  | 'externalApps'
  | 'files'
  | 'goals'
  | 'involuntaryEvents'
  | 'measures'
  | 'medication'
  | 'mentalDuradu'
  | 'message'
  | 'network'
  | 'notification'
  | 'patientPlan'
  | 'programmes'
  | 'synchronisation'
  | 'tasks'
  | 'trackingDiaries'
  | 'transanalIrrigations'
  | 'user';

export const veskApplicationReducers = {
  appInfo: appInfoReducer,
  assessments: assessmentsReducer,
  authentication: authenticationReducer,
  common: commonReducer,
  network: networkReducer,
  synchronisation: synchronisationReducer,
  user: userReducer,
} satisfies Partial<Record<SliceName, Reducer>>;

export type InjectedReducers = Readonly<Record<string, Reducer>>;

export function createVeskReducer(injected: InjectedReducers = {}) {
  const reducers: typeof veskApplicationReducers = { ...veskApplicationReducers, ...injected };
  return combineReducers(reducers);
}

export type RootState = {
  readonly [Name in keyof typeof veskApplicationReducers]: ReturnType<
    (typeof veskApplicationReducers)[Name]
  >;
};
