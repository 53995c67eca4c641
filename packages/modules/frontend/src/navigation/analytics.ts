import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { analyticsActions } from '@ql/state/analytics';
import { navigationActions, type VisitedRoute } from '@ql/state/navigation';
import type { NavigationAction } from '@react-navigation/native';
import { put, takeEvery } from 'typed-redux-saga';

const WRITTEN_BY_PATIENTS = ['replySubject', 'name', 'situation', 'instructions'];

const withoutPatientsWords = (parameters: object) =>
  Object.fromEntries(
    Object.entries(parameters).filter(([name]) => !WRITTEN_BY_PATIENTS.includes(name)),
  );

/** A route or the payload of an action. */
const asText = (record: object | undefined) =>
  record
    ? JSON.stringify(record, (name, value) =>
        name === 'params' && value ? withoutPatientsWords(value) : value,
      )
    : null;

export function logAttemptedToCloseModal(
  action: NavigationAction,
  before: VisitedRoute | undefined,
  after: VisitedRoute | undefined,
) {
  const event = analyticsActions.logEvent.request({
    name: 'navigation_AttemptedToCloseModal',
    parameters: {
      was_successful: String(before?.key !== after?.key),
      route_before_close: asText(before),
      route_after_close: asText(after),
      action_type: action.type,
      action_payload: asText(action.payload),
      action_source: action.source ?? null,
      action_target: action.target ?? null,
    },
  });
  getGlobalContainer().get(CORE_TYPES.ReduxStore).dispatch(event);
}

const isSameView = (a: VisitedRoute | undefined, b: VisitedRoute) =>
  a?.name === b.name && JSON.stringify(a.params) === JSON.stringify(b.params);

/** Tells analytics which screens are seen. */
export function* navigationSaga() {
  yield* takeEvery(navigationActions.navigationStateChange, function* ({ payload }) {
    const { previousRoute, currentRoute } = payload;
    if (isSameView(previousRoute, currentRoute)) return;
    yield* put(
      analyticsActions.logScreenView.request({
        ...withoutPatientsWords(currentRoute.params ?? {}),
        screen_name: currentRoute.name,
      }),
    );
  });
}
