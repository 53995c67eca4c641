import { analytics } from '@ql/platform/analytics';
import { analyticsActions } from '@ql/state/analytics';
import { call } from 'typed-redux-saga';

import { answer } from '../workflows';
import {
  validatedEventName,
  validatedEventParams,
  validatedUserId,
  validatedUserPropertyName,
  validatedUserPropertyValue,
} from './accepted';

/** Hands the service what it accepts. */
export function* analyticsSaga() {
  yield* answer(analyticsActions.logEvent, 'every', function* (event) {
    const name = validatedEventName(event.name);
    const parameters = validatedEventParams(event.name, event.parameters);
    yield* call(analytics.logEvent, name, parameters);
    console.log('📈 logEvent', name, parameters);
    return { name, parameters };
  });

  yield* answer(analyticsActions.logScreenView, 'every', function* (screen) {
    yield* call(analytics.logScreenView, screen);
    console.log('📈 logScreenView', screen);
    return screen;
  });

  yield* answer(analyticsActions.setUserId, 'every', function* (requested) {
    const id = validatedUserId(requested);
    yield* call(analytics.setUserId, id);
    console.log('📈 setUserId', id);
    return requested;
  });

  yield* answer(analyticsActions.setUserProperties, 'every', function* (requested) {
    const properties = Object.fromEntries(
      Object.entries(requested).map(([name, value]) => [
        validatedUserPropertyName(name),
        validatedUserPropertyValue(value),
      ]),
    );
    yield* call(analytics.setUserProperties, properties);
    console.log('📈 setUserProperties', properties);
    return requested;
  });
}
