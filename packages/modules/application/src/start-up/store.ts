import { boundClock, COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { BaseExtendableError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { reporting } from '@ql/platform/reporting';
import { appInfoActions } from '@ql/state/app-info';
import { dayBegan } from '@ql/state/day';
import { connectionChange } from '@ql/state/network';
import { navigationActions } from '@ql/state/navigation';
import { createReduxStore } from '@ql/state/store';
import { isAction, type Middleware } from 'redux';
import createSagaMiddleware, { type SagaMiddleware } from 'redux-saga';

import { createActionChannel } from './action-channel';
import { protectReplies } from './replies';

declare module '@ql/core/container' {
  interface Bindings {
    SagaMiddleware: SagaMiddleware;
  }
}

export class SagasExitedError extends BaseExtendableError {
  override name = 'SagasExitedError';
  override reportError = true;

  constructor(cause: Error) {
    super(`Sagas exited! ${cause.message}`, cause);
  }
}

/** Nothing starts the workflows again; the patient is told, and can only close the application. */
function sagaOnErrorHandler(error: Error, { sagaStack }: { readonly sagaStack: string }) {
  reportError(new SagasExitedError(error), { sagaStack });
  getGlobalContainer().get(CORE_TYPES.ReduxStore).dispatch(appInfoActions.sagasExited());
}

const UNRECORDED: readonly string[] = [
  '@@analytics/LOG_EVENT_REQUEST',
  '@@analytics/LOG_EVENT_SUCCESS',
  '@@analytics/LOG_SCREEN_VIEW_REQUEST',
  '@@analytics/LOG_SCREEN_VIEW_SUCCESS',
  '@@analytics/SET_USER_ID_REQUEST',
  '@@analytics/SET_USER_ID_SUCCESS',
  '@@analytics/SET_USER_PROPERTIES_REQUEST',
  '@@analytics/SET_USER_PROPERTIES_SUCCESS',
  navigationActions.navigationStateChange.type,
  connectionChange.type,
];

/** Reports carry the types of the last actions and nothing of what is in them, nor of the state. */
const recordActionTypes: Middleware = () => (next) => (action) => {
  if (isAction(action) && !UNRECORDED.includes(action.type)) reporting.addBreadcrumb(action.type);
  return next(action);
};

export function initialiseReduxStore() {
  console.log('🚀 Initialising redux store');
  const container = getGlobalContainer();
  if (container.isBound(CORE_TYPES.ReduxStore)) return;
  const { channel, effectMiddlewares } = createActionChannel();
  const middleware = createSagaMiddleware({
    onError: sagaOnErrorHandler,
    channel,
    effectMiddlewares: [protectReplies, ...effectMiddlewares],
  });
  container.bind(COMMON_TYPES.SagaMiddleware, middleware);
  const store = createReduxStore(middleware, recordActionTypes);
  store.dispatch(dayBegan(LocalDate.now(boundClock())));
  container.bind(CORE_TYPES.ReduxStore, store);
}
